/*
 * Plays short fights in which traps, goblin bombs, mines and a rebounding shot meet monsters at
 * chosen spots. A test opens a fight with wallFight, posts or spawns monsters, places a device and
 * moves time on with run or until before it reads the results. Expected damage comes from ATTACK,
 * multiplied for the wall skills by a factor from the skill's own values. The record's
 * stayquantity tells how many placed devices still hold a place. Traps are looked up in the global
 * Combat, so a fight must be open first.
 */
import { describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { valuesOf } from '#game/battle/wall/charges';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { DamageReboundView } from '#game/skills/rebound/DamageReboundView';
import { ExplosiveBoomView } from '#game/skills/traps/ExplosiveBoomView';
import { ExplosiveDoorView } from '#game/skills/traps/ExplosiveDoorView';
import { ExplosiveFlagView } from '#game/skills/traps/ExplosiveFlagView';
import { ExplosiveGoblinView } from '#game/skills/traps/ExplosiveGoblinView';
import { ExplosiveIceView } from '#game/skills/traps/ExplosiveIceView';
import { ExplosiveView } from '#game/skills/traps/ExplosiveView';
import { LineGoblin } from '#game/skills/traps/LineGoblin';
import { MineView } from '#game/skills/traps/MineView';
import { placeTrap } from '#game/skills/traps/placeTraps';
import { TrapView } from '#game/skills/traps/TrapView';
import type { Fight } from '#tests/battle/fight';
import { post, recordOf, wallFight } from '#tests/battle/wall/wallFight';

const ATTACK = 100;
const ORIGIN = { x: 0, y: 0 };
const BOSS = 201;
const SHOOTER = 110;

const area = () => Combat.areaCtrl.rootNode;
const traps = () => area().getComponentsInChildren<TrapView>(TrapView);

/** Returns the list that collects the damage of every hit on the enemy. */
function hitsOn(enemy: CEnemyCtrl): number[] {
  const hits: number[] = [];
  // The stub replaces the real method, so a recorded enemy loses no health and can't die of the
  // hits. Tests that need a death leave the enemy unrecorded.
  vi.spyOn(enemy, 'beingHit').mockImplementation((damage) => void hits.push(damage));
  return hits;
}

function flyer(fight: Fight, x: number, y: number): CEnemyCtrl {
  const enemy = post(fight, { x, y });
  vi.spyOn(enemy.model, 'isFly').mockReturnValue(true);
  return enemy;
}

// Each case runs under both pool timings with the same expectations, so a view may not rely on its
// pooled parts being there at once.
describe.each(['atOnce', 'late'] as const)('explosives, with the pool answering %s', (pool) => {
  it.each([
    { kind: ExplosiveView, skill: 2301, factor: 4, hitsFlyers: false },
    { kind: ExplosiveBoomView, skill: 1302, factor: 6, hitsFlyers: true },
  ])('$kind.name waits for a walker and hits its blast once', async ({ kind, skill, factor, hitsFlyers }) => {
    const fight = await wallFight([skill], { pool });
    // Stubbing the debuffs keeps a burning field from adding hits to the lists, while the calls
    // still show whether one was asked for.
    const fields = vi.spyOn(Combat.debuffSystem, 'addDebuff').mockImplementation(() => {});
    const above = hitsOn(flyer(fight, 0, 0));
    // At 190 a monster is too far off to set the trap off but within its blast; at 420 it is
    // outside both.
    const [near, far] = [190, 420].map((x) => hitsOn(post(fight, { x, y: 0 })));
    placeTrap(kind, ORIGIN, ATTACK);
    fight.run(2);
    expect([above, near, recordOf(skill).stayquantity]).toEqual([[], [], 1]);

    fight.spawn({ x: 0, y: 100 });
    fight.run(4);
    // The factor is an index into the skill's values, not a multiplier itself: 4 for skill 2301
    // and 6 for 1302.
    const damage = ATTACK * valuesOf(recordOf(skill))[factor]!;
    expect([above, near, far]).toEqual([hitsFlyers ? [damage] : [], [damage], []]);
    expect(fields.mock.calls.map(([type]) => type)).toEqual(hitsFlyers ? [Debuff.burningGround] : []);
    expect([traps(), recordOf(skill).stayquantity]).toEqual([[], 0]);
    expect(area().getChildByName('SkillRoot')!.children).toEqual([]);
  });
});

describe('traps', () => {
  it('are not set off by a frozen body', async () => {
    const fight = await wallFight([2301]);
    const body = post(fight, { x: 0, y: 0 });
    // The freeze must come before the deadly hit, since the case needs a monster that dies while
    // frozen and leaves its body on the trap.
    body.doFrozen(10);
    body.beingHit(1e9);
    placeTrap(ExplosiveView, ORIGIN, ATTACK);
    fight.run(2);
    expect(recordOf(2301).stayquantity).toBe(1);
  });

  it('give their places back once when they time out', async () => {
    const fight = await wallFight([2301]);
    const places = [0, 200].map((x) => {
      placeTrap(ExplosiveView, { x, y: 0 }, ATTACK);
      fight.run(5);
      return recordOf(2301).stayquantity;
    });
    // The second trap is laid 5 seconds after the first. After 10 + 112 seconds they are 122 and
    // 117 seconds old, and just the first is gone; 5 seconds later the second is too. A place
    // given back twice would show here as a count that is too low.
    for (const seconds of [112, 5]) {
      fight.run(seconds);
      places.push(recordOf(2301).stayquantity);
    }
    expect(places).toEqual([1, 2, 1, 0]);
  });

  it('a blast charge leaves a field that keeps burning', async () => {
    const fight = await wallFight([1302]);
    const hits = hitsOn(post(fight, ORIGIN));
    placeTrap(ExplosiveBoomView, ORIGIN, ATTACK);
    fight.run(7);
    const values = valuesOf(recordOf(1302));
    // The first hit is the blast, so it is cut off. The set then shows that all burns deal the
    // same rounded-up damage.
    expect(new Set(hits.slice(1))).toEqual(new Set([Math.ceil(ATTACK * values[7]!)]));
    // Values 4 and 5 give the field's duration and the interval between burns. Their quotient is
    // the expected number of burns, with one to spare for the edges.
    expect(Math.abs(hits.length - 1 - values[4]! / values[5]!)).toBeLessThanOrEqual(1);
    // The damage list names the device, not the meteor that lends it the fire.
    const { skillDamage } = Combat.model.combatData;
    // The damage totals have to grow outside beingHit, because that method is stubbed here.
    const dealt = hits.reduce((sum, hit) => sum + hit, 0);
    expect([skillDamage.get(1302)!.total, skillDamage.get(146)!.total]).toEqual([expect.closeTo(dealt), 0]);
  });

  it('an ice trap slows until its sheet melts', async () => {
    const fight = await wallFight([1301]);
    const { model } = post(fight, ORIGIN);
    const free = model.speed;
    placeTrap(ExplosiveIceView, ORIGIN, 0);
    fight.run(0.5);
    expect(model.speed / free).toBeCloseTo(0.6);
    expect(fight.until(() => !traps().length)).toBeGreaterThan(6.5);
    // The comparison is exact: the slowdown must be lifted without leaving a rounding error in the
    // speed.
    expect(model.speed).toBe(free);
  });

  it('a flag lures a monster, but no boss', async () => {
    const fight = await wallFight([1401]);
    const [monster, boss] = [undefined, BOSS].map((id) => fight.spawn({ id, x: 230, y: 400 }));
    placeTrap(ExplosiveFlagView, { x: 0, y: 400 }, 0);
    fight.run(3.5);
    expect(monster.getPosition().x).toBeLessThan(150);
    // A precision of -1 allows a drift of less than 5, so the boss must practically keep its
    // column.
    expect(boss.getPosition().x).toBeCloseTo(230, -1);
  });

  it('a door sends each monster back once, but no boss', async () => {
    const fight = await wallFight([1501]);
    // These spies have no stub behind them, so the monster really is pushed away while the calls
    // are counted.
    const pushes = [undefined, BOSS].map((id) => vi.spyOn(post(fight, { id, ...ORIGIN }), 'sendBack'));
    placeTrap(ExplosiveDoorView, ORIGIN, 0);
    fight.run(4);
    expect(pushes.map(({ mock }) => mock.calls)).toEqual([[[300]], []]);
  });
});

describe('goblin bombs', () => {
  it('hit whoever stands on them once, when the fuse has burnt down', async () => {
    const fight = await wallFight([1601]);
    const hits = hitsOn(flyer(fight, 0, -20));
    placeTrap(ExplosiveGoblinView, ORIGIN, ATTACK);
    // The victim is a flyer, so this also shows that goblin bombs reach flyers, unlike mines.
    expect(fight.until(() => hits.length)).toBeCloseTo(5.25, 1);
    fight.run(1);
    expect(hits).toEqual([ATTACK * valuesOf(recordOf(1601))[2]!]);
  });

  it('chain along their lines, harder for two stages', async () => {
    const fight = await wallFight([1601]);
    const heights = [-300, -110, 80, 270];
    const hits = heights.map((y) => hitsOn(post(fight, { x: 185, y })));
    for (const y of heights) {
      placeTrap(ExplosiveGoblinView, { x: 0, y }, ATTACK);
      fight.run(1);
    }
    const lines = () => area().getComponentsInChildren(LineGoblin);
    // Four bombs form six pairs with one line each. Three lines show, as many as there are gaps
    // between neighbours.
    expect(lines().map(({ node }) => node.opacity)).toEqual([255, 0, 255, 0, 0, 255]);
    fight.until(() => hits[0].length);
    // The last bomb was laid 3 seconds after the first, so its own fuse would end about 3 seconds
    // later. A hit within 1.1 seconds proves the chain.
    expect(fight.until(() => hits[3].length)).toBeLessThan(1.1);
    fight.run(2);
    const values = valuesOf(recordOf(1601));
    // The first blast uses value 2, the next value 3, and the third and fourth both value 4, where
    // the increase stops.
    expect(hits.map((list) => list[0])).toEqual([2, 3, 4, 4].map((n) => ATTACK * values[n]!));
    expect([lines(), traps()]).toEqual([[], []]);
  });
});

describe('mines', () => {
  it('lie in rows that stack up the field', async () => {
    const fight = await wallFight();
    for (let row = 0; row < 3; row++) {
      Combat.skillSystem.placingLandmines(ATTACK);
      fight.run(0.5);
    }
    const places = traps().map(({ node }) => [node.x, node.y]);
    expect(places).toEqual(
      [-400, -250, -100].flatMap((y) => [-495, -300, -105, 90, 285, 480].map((x) => [x, y])),
    );
  });

  it('fill the gaps nearest to the wall once the field is full', async () => {
    const fight = await wallFight();
    const layRow = () => {
      Combat.skillSystem.placingLandmines(ATTACK);
      fight.run(0.5);
    };
    // Nine rows are asked for but seven fit: 7 × 6 = 42 mines, the top row at -400 + 6 × 150 =
    // 500. The surplus calls must add nothing.
    for (let row = 0; row < 9; row++) layRow();
    const places = () => traps().map(({ node }) => `${node.x} ${node.y}`);
    const full = places();
    expect([full.length, full.at(-1)]).toEqual([42, '480 500']);

    const walker = post(fight, { x: 90, y: 200 });
    fight.until(() => places().length < full.length);
    // The walker stood on the mine at 90, 200. It has to die before the next row is laid, or it
    // could set off the replacement.
    walker.beingHit(1e9);
    fight.run(1);
    layRow();
    // Both lists are sorted because a replacement mine need not take the old one's position among
    // the children.
    expect(places().sort()).toEqual(full.sort());
  });

  it('spare flyers, and hurt only those who come within the blast', async () => {
    const fight = await wallFight();
    const above = hitsOn(flyer(fight, 0, 0));
    const walkers = [0, 1, 2].map(() => post(fight, { x: 400, y: 600 }));
    const hits = walkers.map(hitsOn);
    placeTrap(MineView, ORIGIN, ATTACK);
    fight.run(5);
    // The walkers step onto the mine 0.4 seconds apart. The first sets it off and the second is
    // still caught, but the third, 0.8 seconds after the first, comes too late.
    for (const walker of walkers) {
      walker.setSpawnPosition(ORIGIN);
      fight.run(0.4);
    }
    expect([above, ...hits]).toEqual([[], [ATTACK], [ATTACK], []]);
  });
});

describe('a rebound', () => {
  it('passes other monsters and hurts its shooter', async () => {
    const fight = await wallFight();
    // Just one rebound has any strength: 2 × the shooter's attack of 50 gives the 100 expected
    // below. Later shots return 0, so they can't add hits.
    vi.spyOn(Combat.triggerSystem, 'defensiveWallDamageRebound').mockReturnValueOnce(2).mockReturnValue(0);
    const shooter = fight.spawn({ id: SHOOTER, attack: 50, x: 0, y: -50 });
    const hits = [shooter, post(fight, { x: 0, y: -400 })].map(hitsOn);
    fight.until(() => hits[0].length);
    fight.run(0.2);
    expect(hits).toEqual([[100], []]);
    expect(area().getComponentsInChildren(DamageReboundView)).toEqual([]);
  });
});
