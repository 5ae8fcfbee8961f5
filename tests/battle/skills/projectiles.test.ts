/*
 * Tests what bullets of different skills have in common: delay, movement, pulses, the limit on
 * hits, contact with walls and absorption. Two minimal controllers, one standing still and one
 * flying, go through the real launch path, so the base class is tested without the special
 * behaviour of a skill. Most of the tests use an arena whose own skill is silenced and fire single
 * bullets by hand; the tables at the end run real skills instead, since there the ending depends
 * on the kind of bullet.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { CBulletCtrl, ShowLayer } from '#game/skills/CBulletCtrl';
import { CBulletView } from '#game/skills/CBulletView';
import type { Aim } from '#game/skills/CSkillCtrl';
import { electricShock } from '#game/skills/electricShock/CElectricShockCtrl';
import { BulletMuzzleView } from '#game/skills/flashes/BulletMuzzleView';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type BulletKind, launch } from '#game/skills/volley';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { damageTo, type Placed, startArena } from '#tests/battle/skills/arena';
import { expectError } from '#tests/log';

/** Stands still and pulses. */
class Field extends CBulletCtrl {
  override viewOnLoaded(): void {
    this.view.setPosition(this.model.position);
    // The range has to cover an enemy at x 50 and leave out one at 480.
    this.view.setColliderRange(200);
    this.view.stopDamage();
  }

  protected override doStateWorking(dt: number): void {
    this.pulse(dt);
  }
}

/**
 * Takes its place and direction when its view has loaded, then flies on; it stops only by what the
 * base class does at walls and on hits.
 */
class Arrow extends CBulletCtrl {
  override viewOnLoaded(): void {
    this.placeAndAim();
  }

  protected override doStateWorking(dt: number): void {
    this.doMove(dt);
  }
}

/**
 * The kinds differ in the controller alone, so that a difference between two tests can't come from
 * the prefab or the layer.
 */
const kindOf = <Ctrl extends CBulletCtrl>(Ctrl: BulletKind<Ctrl>['Ctrl']): BulletKind<Ctrl> => ({
  prefab: 'prefab/combat/Bullet/ArcaneMissiles',
  View: CBulletView,
  Ctrl,
  layer: ShowLayer.Skill,
});

const ORIGIN = { x: 0, y: 0 };

/** An arena whose skill doesn't cast by itself. */
async function quietArena(monsters: readonly Placed[] = []) {
  const arena = await startArena(EmSkillGroup.ArcaneMissiles, { monsters });
  const { skill } = arena;
  Combat.skillSystem.forgetSkill(skill.id);
  // Launches one bullet and takes it from the newest batch. That works because the batch exists as
  // soon as launch returns, which needs a pool that delivers its nodes at once.
  function fire<Ctrl extends CBulletCtrl>(
    kind: BulletKind<Ctrl>,
    aim: Aim,
    type = EmBulletType.ShadowBolt,
  ): Ctrl {
    launch(kind, 1, () => skill.createBullet(type, aim));
    return arena.batches.at(-1)![0] as Ctrl;
  }
  return { ...arena, fire, hits: vi.spyOn(skill, 'hitTheTarget') };
}

// The spies sit on shared objects such as the pool and the combat systems and would otherwise
// reach into the next test.
afterEach(() => vi.restoreAllMocks());

describe('a projectile', () => {
  it('hits an enemy that stands inside it once per pulse', async () => {
    const { fight, fire, hits } = await quietArena([{ x: 50 }, { x: 480 }]);
    const field = fire(kindOf(Field), { from: ORIGIN });
    // The values must be set before the first update, or the field would begin to pulse with those
    // of the skill.
    Object.assign(field.model, { damageCount: 4, damageInterval: 0.2 });
    fight.run(3);
    // Four pulses give four hits on the enemy at 50; the run is much longer than the 0.8 s they
    // need, so extra pulses would be noticed.
    expect(hits).toHaveBeenCalledTimes(4);
  });

  // An ordinary bullet stops at 31 victims in a pulse, while the spherical lightning reaches all
  // 40.
  it.each([
    [EmBulletType.ShadowBolt, 31],
    [EmBulletType.SphericalLightning, 40],
  ])('of type %i hits %i of 40 enemies in one pulse, a few per frame', async (type, expected) => {
    const { fight, fire, hits } = await quietArena(Array.from({ length: 40 }, (_, i) => ({ x: i })));
    Object.assign(fire(kindOf(Field), { from: ORIGIN }, type).model, { damageCount: 1, damageInterval: 1 });
    fight.until(() => hits.mock.calls.length, 1);
    // The wait ends in the frame of the first hits, and that frame resolves two. The rest follow
    // in later frames.
    expect(hits).toHaveBeenCalledTimes(2);
    fight.run(1);
    expect(hits).toHaveBeenCalledTimes(expected);
  });

  it('starts on the first update after its delay', async () => {
    const { fight, fire } = await quietArena();
    const arrow = fire(kindOf(Arrow), { from: ORIGIN, to: { x: 0, y: 1 }, delay: 0.5 });
    fight.until(() => arrow.isStart());
    const heights = [1, 2, 3, 4].map(() => {
      arrow.doUpdate(0.25);
      return arrow.getPosition().y;
    });
    // Two updates of 0.25 s use up the delay of 0.5 s, the third starts the arrow without moving
    // it, and the fourth carries it a quarter of its speed.
    expect(heights).toEqual([0, 0, 0, arrow.model.speed / 4]);
  });

  it.each([
    { to: { x: 1, y: 0 }, ends: 'at a side wall', between: [480, 600] },
    { to: { x: 0, y: 1 }, ends: 'far beyond the top wall', between: [2560, 2620] },
  ])('ends $ends and tells its skill once', async ({ to, between }) => {
    const { fight, fire, skill } = await quietArena();
    const completed = vi.spyOn(skill, 'bulletCompleted');
    const arrow = fire(kindOf(Arrow), { from: ORIGIN, to });
    fight.run(4);
    const { x, y } = arrow.getPosition();
    // The arrow flies along one axis from the origin, so the other coordinate stays 0 and the sum
    // is the distance covered.
    expect(x + y).toBeGreaterThan(between[0]);
    expect(x + y).toBeLessThan(between[1]);
    expect(completed).toHaveBeenCalledOnce();
    // A finished bullet must also leave the system's list, or it would be updated forever.
    expect(Combat.skillSystem.bullets).toEqual([]);
  });

  it('moves on every frame, although it is updated on every second one', async () => {
    const { fight, fire } = await quietArena();
    const { view, model } = fire(kindOf(Arrow), { from: ORIGIN, to: { x: 0, y: 1 } });
    fight.run(0.3);
    for (let i = 0; i < 4; i++) {
      const before = view.node.y;
      fight.frames();
      // At 60 frames a second each frame has to show a sixtieth of the speed. Moving in the
      // updates alone would give 0 and then a double step.
      expect(view.node.y - before).toBeCloseTo(model.speed / 60);
    }
  });

  it('goes out with its volley although one node fails to load and one has no target', async () => {
    const { skill, batches } = await quietArena();
    expectError('no prefab');
    // Just the first request for a node fails; later ones go to the real pool.
    vi.spyOn(PoolSystem.Inst, 'getNode').mockImplementationOnce((_, __, done) =>
      done?.(new Error('no prefab')),
    );
    const released = vi.spyOn(PoolSystem.Inst, 'releaseNode');
    const done = vi.fn();
    const aim = (i: number) =>
      i === 3 ? undefined : skill.createBullet(EmBulletType.ShadowBolt, { from: ORIGIN });
    launch(kindOf(Arrow), 4, aim, { done });
    // Of four bullets one loses its node and one has no aim, which leaves two. The batch must not
    // wait for the missing ones, and done has to be called once all the same.
    expect(batches.map((batch) => batch.length)).toEqual([2]);
    expect(released).toHaveBeenCalledOnce();
    expect(done).toHaveBeenCalledOnce();
  });
});

describe('the electric shock', () => {
  it('strikes only its target, once, and stretches after it from a moving start', async () => {
    // The second enemy stands on the way to the target, so it would be hit if the shock struck by
    // contact.
    const { fight, fire, hits, monsters } = await quietArena([{ y: 400 }, { y: 150 }]);
    const [target] = monsters;
    const shock = fire(electricShock, { from: ORIGIN, target, weakPoint: true });
    fight.until(() => shock.isStart());
    target.setPosition({ x: 0, y: 500 });
    shock.setNewPosition({ x: 0, y: -100 });
    fight.run(0.1);
    expect(shock.view.node.y).toBe(-100);
    // Scale times 512 is the drawn length. It must reach from the new start at y -100 to the weak
    // point of the moved target, hence the 100 added; with 0 digits less than half a unit may be
    // missing.
    expect(shock.view.node.scaleX * 512).toBeCloseTo(target.getWeaknessPointPosition().y + 100, 0);
    expect(hits).not.toHaveBeenCalled();
    fight.run(0.3);
    // The strike comes between 0.1 and 0.4 s after the start, and the shock ends with it.
    expect(hits.mock.calls).toEqual([[shock, target]]);
    expect(shock.isDead()).toBe(true);
  });

  // Thirty shocks launched together would need thirty nodes in one frame. They queue instead, so
  // after 0.2 s some have a node but fewer than 12.
  it('takes a node only when its turn to be shown has come', async () => {
    const { fight, fire, monsters } = await quietArena([{ y: 400 }]);
    const shocks = Array.from({ length: 30 }, () =>
      fire(electricShock, { from: ORIGIN, target: monsters[0], weakPoint: true }),
    );
    const withNode = () => shocks.filter(({ view }) => view.node).length;
    expect(withNode()).toBe(0);
    fight.run(0.2);
    expect(withNode()).toBeGreaterThan(2);
    expect(withNode()).toBeLessThan(12);
    Combat.skillSystem.removeAllSkills();
    // The views that never got a node have to be invalidated too, or they could still take one
    // after the removal.
    expect(shocks.every(({ view }) => !view.isValid)).toBe(true);
  });

  it('ends without a strike when its target dies first', async () => {
    const { fight, fire, hits, monsters } = await quietArena([{ y: 400 }, { y: 150 }]);
    const shock = fire(electricShock, { from: ORIGIN, target: monsters[0] });
    fight.run(0.1);
    // The target dies during the charge. The shock must end then and not turn to the other enemy,
    // which is still alive.
    monsters[0].beingHit(1e9);
    fight.frames(4);
    expect(shock.isDead()).toBe(true);
    expect(hits).not.toHaveBeenCalled();
    expect(damageTo(monsters[1])).toBe(0);
  });
});

it("shows only the skill's muzzle flash, after its delay and for 0.35 s", async () => {
  const { fight, skill } = await quietArena();
  const area = Combat.areaCtrl.rootNode;
  // Lists the names of the flashes now visible; hidden children of the same node are left out.
  const shown = () =>
    area
      .getComponentsInChildren(BulletMuzzleView)
      .flatMap(({ node }) => node.children.filter((child) => child.isLive).map(({ name }) => name));
  fight.run(1);
  skill.showMuzzleEffect(ORIGIN, 0.2);
  expect(fight.until(() => shown().length)).toBeGreaterThan(0.2);
  expect(shown()).toEqual(['Bullet101']);
  // One digit of precision allows a deviation of 0.05 s.
  expect(fight.until(() => !shown().length)).toBeCloseTo(0.35, 1);
});

// The last column counts the blows to each of the three enemies in a row, two of which absorb the
// skill. The missile and the focusing laser end at the first, whereas the pulse laser still gives
// each enemy one blow before it ends.
it.each([
  ['a piercing missile', EmSkillGroup.ArcaneMissiles, [207], [1, 0, 0]],
  ['a pulse laser', EmSkillGroup.PulsedLaser, [], [1, 1, 1]],
  ['a focusing laser', EmSkillGroup.FocusingLaser, [], [1, 0, 0]],
])('%s ends at a monster that absorbs it', async (_, skillId, cards, expected) => {
  const affixes = [{ id: 2021, skill: [String(skillId)] }];
  const monsters = [{ affixes }, { y: 200, affixes }, { y: 300 }];
  const { fight, skill, batches, monsters: placed } = await startArena(skillId, { cards, monsters });
  fight.until(() => batches[0]?.[0].isStart());
  // The bullet under test is already out, and a second cast would add blows of its own.
  Combat.skillSystem.forgetSkill(skill.id);
  const blows = placed.map((enemy) => vi.spyOn(enemy, 'beingHit'));
  fight.until(() => batches[0][0].isDead(), 5);
  fight.run(0.5);
  expect(blows.map((each) => each.mock.calls.length)).toEqual(expected);
});

it.each([
  ['grenade', EmSkillGroup.Grenade],
  ['meteor', EmSkillGroup.Meteor],
  ['frost nova', EmSkillGroup.FrostNova],
])('the blast of a %s hits everybody, although a monster absorbs it', async (_, skillId) => {
  const affixes = [{ id: 2021, skill: [String(skillId)] }];
  const monsters = [{ affixes }, ...Array.from({ length: 11 }, (_, i) => ({ x: 2 * i }))];
  const { fight, monsters: placed } = await startArena(skillId, { monsters });
  fight.run(4);
  // A blast differs from a missile here: being absorbed by one monster must not spare the eleven
  // others.
  expect(placed.filter((enemy) => damageTo(enemy))).toHaveLength(12);
});

it.each([
  ['a big meteor', EmSkillGroup.Meteor, [147]],
  ['a lightning stroke', EmSkillGroup.LightningStroke, []],
  ['a chain that hits by contact', EmSkillGroup.LightningChain, [173]],
])('%s that touches a side wall ends at once, but hits what it has caught', async (_, skillId, cards) => {
  // At x 535 the enemy stands so close to the side wall that a bullet aimed at it touches the wall
  // as well.
  const monsters = [{ x: 535, y: -200, hp: 1e9 }];
  const { fight, skill, batches } = await startArena(skillId, { cards, monsters });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  // The wait ends with the first hit or with the bullet's death, whichever comes first. If the
  // wall ended it before its contacts were resolved, the next check would fail.
  fight.until(() => hits.mock.calls.length > 0 || batches[0]?.[0].isDead(), 3);
  expect(hits).toHaveBeenCalled();
  fight.frames(4);
  expect(batches[0][0].isDead()).toBe(true);
});
