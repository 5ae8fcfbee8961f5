/*
 * Checks how the enemy system picks targets, and how it runs its enemies from their entry to the
 * end of a battle. The target tests put enemies at exact points through lineUp and query
 * Combat.enemySystem without running a frame in between, so the distances written in each test
 * hold. The later tests run frames or call doUpdate themselves to follow the entry queue, the time
 * budget, the stored record and the cleanup. Combat and Core are shared, so each test opens its
 * own arena before it touches them.
 */
import { describe, expect, it, vi } from 'vitest';
import type { Point } from '#engine/Matrix';
import { Combat } from '#game/battle/Combat';
import { EnemyState } from '#game/battle/CombatConst';
import type { Seeker } from '#game/battle/enemies/EnemyRoster';
import { Core } from '#main/core/Core';
import { GM } from '#main/core/config/GM';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { CHEST, DROPLET, GOBLIN, MINOTAUR, openArena } from '#tests/battle/enemies/arena';
import type { Spawn } from '#tests/battle/fight';

const HERO: Point = { x: 0, y: -670 };
const seeker = (id = 101): Seeker => ({ id, canAttackTheEnemy: () => true });
const goblinRow = () => ExcelMMonster.Inst.getDataByListIdAndMap(GOBLIN, 1)!;

/** Returns enemies that stand exactly at their points. */
async function lineUp(...places: readonly (Spawn & Point)[]) {
  // All enemies arrive first, at y 800 instead of their own y, and get their real points
  // afterwards in one go. Placed one by one, the early ones could move while the later ones are
  // still arriving.
  const { spawn } = await openArena();
  const enemies = places.map((place) => spawn({ ...place, y: 800 }));
  for (const [i, enemy] of enemies.entries()) enemy.setPosition(places[i]);
  return enemies;
}

describe('target queries', () => {
  // From the hero the single enemy is 220 away and the cluster about 390, both within 600. With 3
  // + 78 = 81 enemies the nearest wins; removing one leaves 80, and the pair that stands 70 apart
  // wins. A range of 100 reaches nobody.
  it('prefer a cluster at the wall to the nearest enemy, until there are more than 80', async () => {
    const far = Array.from({ length: 78 }, () => ({ x: 0, y: 900 }));
    const [nearest, cluster, , ...rest] = await lineUp(
      { x: 0, y: -450 },
      { x: 300, y: -420 },
      { x: 300, y: -350 },
      ...far,
    );
    const target = () => Combat.enemySystem.getEnemiesWithinAttackRange01(HERO, seeker(), 600);
    expect(target()).toBe(nearest);
    Combat.enemySystem.removeEnemy(rest[0]);
    expect(target()).toBe(cluster);
    expect(Combat.enemySystem.getEnemiesWithinAttackRange01(HERO, seeker(), 100)).toBeUndefined();
  });

  // The chest is about 501 away, twice the range of 250, while the other enemy at 220 is within
  // it.
  it('put a chest at the wall first, even out of range', async () => {
    const [, chest] = await lineUp({ x: 0, y: -450 }, { x: 450, y: -450, id: CHEST, isBox: true });
    expect(Combat.enemySystem.getEnemiesWithinAttackRange01(HERO, seeker(), 250)).toBe(chest);
  });

  it('honour exclusions, except of the newest enemy outside area skills', async () => {
    const enemies = await lineUp({ x: 0, y: 100 }, { x: 0, y: 101 }, { x: 0, y: 300 });
    const system = Combat.enemySystem;
    // All three enemies are excluded here, yet the first query still returns the last one spawned.
    // The area query returns nothing for the same list.
    expect(system.getEnemiesWithinAttackRange01(HERO, seeker(), 2000, enemies)).toBe(enemies[2]);
    expect(system.getEnemiesWithinAttackRange02(HERO, seeker(), 2000, enemies)).toBeUndefined();
    // The enemy exactly on the given point is passed over for the one a single unit away.
    expect(system.getEnemiesWithinAttackRange03({ x: 0, y: 100 }, seeker(), 2000)).toBe(enemies[1]);
    const picky = { ...seeker(), canAttackTheEnemy: () => false };
    expect(system.getEnemiesWithinAttackRange01(HERO, picky, 2000)).toBeUndefined();
    // With these flags the seeker's refusal doesn't count, and neither does the distance sideways:
    // the enemy is 999 to the side, but its height differs by 10, which just fits the range.
    expect(system.getEnemiesWithinAttackRange01({ x: 999, y: 90 }, picky, 10, [], false, true, false)).toBe(
      enemies[0],
    );
  });

  // The bosses are 670 and 870 from the hero. A range of 1000 covers both and yields the later
  // one, 700 leaves the first, and 300 leaves just the ordinary enemy at 220.
  it('aim area skills at the later boss in range', async () => {
    const enemies = await lineUp(
      { x: 0, y: -450 },
      { x: 0, y: 0, id: MINOTAUR },
      { x: 0, y: 200, id: MINOTAUR },
    );
    const within = (range: number) => Combat.enemySystem.getEnemiesWithinAttackRange02(HERO, seeker(), range);
    expect([1000, 700, 300].map((range) => enemies.indexOf(within(range)!))).toEqual([2, 1, 0]);
  });

  it('aim the pulsed laser up the field seven times in ten', async () => {
    const [, steep] = await lineUp({ x: 300, y: -390 }, { x: 0, y: 300 });
    const picks = Array.from({ length: 1000 }, () =>
      Combat.enemySystem.getEnemiesWithinAttackRange01(HERO, seeker(127), 2000),
    );
    // A precision of -2 accepts a difference of less than 50, so 651 to 749 picks out of 1000
    // pass.
    expect(picks.filter((pick) => pick === steep).length).toBeCloseTo(700, -2);
  });

  // The chain hops from the first enemy in its list and skips 127.9 in favour of 128. From the one
  // above, the enemy at 127.9 is about 181 away and qualifies. When all have been hit, the first
  // comes back. With 200 the tornado takes the enemy at 250, with 400 the one at exactly 400. The
  // last query leaves just the enemy at distance 0, which yields nothing, hence -1.
  it('find the next hop of a chain, a grenade and a tornado', async () => {
    const enemies = await lineUp(
      { x: 0, y: 0 },
      { x: 127.9, y: 0 },
      { x: 0, y: 128 },
      { x: 250, y: 0 },
      { x: 400, y: 0 },
    );
    const [origin, , above] = enemies;
    const system = Combat.enemySystem;
    const from = { x: 0, y: 0 };
    const picks = [
      system.getNextEnemyForLightningChain([origin]),
      system.getNextEnemyForLightningChain([above, origin]),
      system.getNextEnemyForLightningChain(enemies),
      system.getNextEnemyForGrenadeBounce(from, 300),
      system.getNextEnemyForTornado(from, 200),
      system.getNextEnemyForTornado(from, 400),
      system.getNextEnemyForTornado(from, 400, enemies.slice(1)),
    ];
    expect(picks.map((pick) => enemies.indexOf(pick!))).toEqual([2, 1, 0, 2, 3, 4, -1]);
  });

  it('skip the dead and gravestones', async () => {
    const [dead, grave, living] = await lineUp({ x: 0, y: -470 }, { x: 0, y: -460 }, { x: 0, y: -420 });
    dead.model.clearHP();
    grave.model.isGravestone = true;
    const system = Combat.enemySystem;
    expect(system.getClosestEnemy()).toBe(living);
    expect(system.getEnemiesWithinRange(HERO, 999)).toEqual([living]);
    expect(system.getEnemiesWithinRangeRandom(HERO, 999, living)).toBeUndefined();
    // The dead enemy and the gravestone stand 50 and 40 units lower than the living one. If they
    // counted, the reach of 50 would already be enough.
    expect([50, 60].map((reach) => system.checkEnemyDistanceFromDefenseWallPosition(reach))).toEqual([
      false,
      true,
    ]);
  });
});

describe('the enemy system', () => {
  it('lets one enemy enter per update, and none while the developer switch holds them', async () => {
    const { fight } = await openArena();
    GM.STOPCREATE = true;
    for (let i = 0; i < 3; i++) Combat.enemySystem.addEnemyType02(10, 1, goblinRow());
    fight.frames(6);
    GM.STOPCREATE = false;
    // Each count is read before two more frames run. The leading 0 therefore shows that the six
    // frames under the switch let nobody in, and the steps of one show a single entry per update.
    const counts = [0, 1, 2].map(() => {
      const count = fight.enemies.length;
      fight.frames(2);
      return count;
    });
    expect(counts).toEqual([0, 1, 2]);
  });

  it('resumes a pass that ran over its budget with the next enemy', async () => {
    const enemies = await lineUp({ x: 0, y: 0 }, { x: 0, y: 1 }, { x: 0, y: 2 });
    let now = 0;
    const clock = vi.spyOn(performance, 'now').mockImplementation(() => now);
    const order: number[] = [];
    for (const [i, enemy] of enemies.entries()) {
      // The clock moves just when an enemy updates. One update costs 12 ms, which uses up the
      // budget of a pass, so four passes handle one enemy each and the fourth wraps round to the
      // first.
      enemy.doUpdate = () => {
        now += 12;
        order.push(i);
      };
    }
    for (let i = 0; i < 4; i++) Combat.enemySystem.doUpdate(0.03);
    clock.mockRestore();
    expect(order).toEqual([0, 1, 2, 0]);
  });

  it('records its enemies after ten seconds and restores them, the chest as a chest', async () => {
    const { spawn, fight } = await openArena();
    spawn({ x: 120, y: 900 }).beingHit(250, false);
    spawn({ id: CHEST, isBox: true, y: 1300 });
    fight.run(9);
    expect(Core.storage.getJson('CombatEnemies', null)).toBeNull();
    fight.until(() => Core.storage.getJson('CombatEnemies', null), 1.5);
    const { y } = fight.enemies[0].getPosition();
    const stored = Core.storage.getJson<object[]>('CombatEnemies', []);
    // The extra record in front names a monster that doesn't exist. Restoring has to skip it and
    // still bring back the two behind it.
    Core.storage.set('CombatEnemies', [{ ...stored[0], i: 'gone_1' }, ...stored]);
    Core.storage.set('CombatSendingTroopsState', 3);

    await fight.reload();
    expect(Combat.enemySystem.isFieldEmpty).toBe(false);
    fight.run(0.3);
    const [goblin, chest] = fight.enemies.map(({ model }) => model);
    expect(goblin).toMatchObject({ id: GOBLIN, currHP: 750, maxHP: 1000, attack: 10, position: { x: 120 } });
    expect(y - goblin.position.y).toBeLessThan(30);
    expect([fight.enemies.length, chest.isBox]).toEqual([2, true]);
  });

  it('ends every enemy with the battle: the dead, the queued and those about to split off', async () => {
    const { spawn, besiege, fight, kill, hits } = await openArena();
    const splitting = { affixes: [{ id: 2001, count: 3, monster: DROPLET }] };
    // The spy has to be in place before the first spawn. Each enemy passes itself as third
    // argument when it subscribes to DamagedCityWalls, so the calls also reveal enemies that have
    // left the list by the end.
    const listen = vi.spyOn(Core.message, 'on');
    const frozen = spawn();
    frozen.doFrozen(9);
    frozen.beingHit(1000, false);
    besiege({ affixes: [{ id: 2010, value: 20 }] });
    kill(spawn(splitting));
    fight.run(0.3);
    kill(spawn(splitting));
    for (let i = 0; i < 3; i++) Combat.enemySystem.addEnemyType02(10, 1, goblinRow());
    Core.message.dispatchEvent('GameFailed');
    fight.frames(2);
    // The arena keeps writing to this same array, so it is emptied in place; only hits in the
    // second after the defeat count.
    hits.length = 0;
    fight.run(1);
    const all = listen.mock.calls
      .filter(([event]) => event === 'DamagedCityWalls')
      .map(([, , enemy]) => enemy);
    listen.mockRestore();
    expect(all).toMatchObject(Array(10).fill({ state: EnemyState.Destroied }));
    expect([hits, fight.enemies]).toEqual([[], []]);
  });
});
