/*
 * Takes battle enemies through their whole life in a simulated fight: walking, striking the wall,
 * shooting, being hit, raging and dying. Each test opens its own arena, puts enemies in it and
 * calls their effects directly, with no hero shooting. It then moves time on with `fight.frames`
 * (60 frames make a second), `fight.run` (seconds) or `fight.until`, which returns the seconds it
 * waited. Strikes on the wall gather in the arena's `hits` array, while other results are read
 * from the enemy's model, its nodes or the open screens. `Combat`, `Core` and `PoolSystem` are
 * reached as globals, so a test that changes them affects whatever uses them next.
 */
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { assets, Prefab } from '#engine/assets';
import type { Point } from '#engine/Matrix';
import { Skeleton } from '#engine/motion/Skeleton';
import { Combat } from '#game/battle/Combat';
import { EnemyState } from '#game/battle/CombatConst';
import type { CEnemyCtrl } from '#game/battle/enemies/CEnemyCtrl';
import { enemyBulletPath } from '#game/battle/enemies/EnemyBulletFactory';
import { EmStateType as State } from '#game/rules/debuffs/EmStateType';
import type { ExplosiveFlagView } from '#game/skills/traps/ExplosiveFlagView';
import { PoolSystem } from '#main/core/assets/PoolSystem';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import { UIID } from '#main/ui/UIID';
import {
  CHEST,
  floatingTexts,
  GOBLIN,
  IMP,
  MINOTAUR,
  openArena,
  SPIDER,
  shows,
  skill,
} from '#tests/battle/enemies/arena';
import { expectError } from '#tests/log';

/**
 * Both are immune to being sent back to the start, which the test of that effect relies on.
 */
const [MOUNTAIN_KING, SHADOW_HYDRA] = [203, 214];

const figureOf = (enemy: CEnemyCtrl) => enemy.node.getComponentInChildren(Skeleton)!;
/**
 * Shadows hang in a layer of their own and not under the enemy's node, so they have to be removed
 * separately when it dies. Inactive children are skipped and do not count as shadows.
 */
const shadows = () =>
  Combat.areaCtrl.rootNode.getChildByName('FootShadow')!.children.filter((node) => node.active);

/**
 * Sends the same message as an enemy's strike, so the arena records it in `hits` too, but without
 * an `enemy`. The share is of the wall's maximum HP, not of what is left: 0.35 and then 0.25 ask
 * for 60% in all.
 */
function damageWall(share: number): void {
  Core.message.dispatchEvent('AttackDefensiveWall', {
    damage: Combat.model.defensiveWallMaxHP * share,
    closeCombat: false,
  });
}

describe('walking', () => {
  it('surges now and then, 1.69 times as far at 1.3 times the animation speed', async () => {
    const { spawn, paceOf, fight } = await openArena();
    const enemy = spawn({ y: 1300 });
    expect(paceOf(enemy)).toBeCloseTo(66, 0);
    fight.until(() => figureOf(enemy).timeScale === 1.3, 20);
    // The surge counts twice, once in the speed and once in the animation: 1.3 × 1.3 = 1.69, so 66
    // becomes about 111.5 points per second.
    expect(paceOf(enemy)).toBeCloseTo(66 * 1.69, 0);
  });

  it('adds slows and speed-ups together, and stands still under any freeze', async () => {
    const { spawn, paceOf, fight } = await openArena();
    const enemy = spawn({ affixes: [{ id: 3004, speed: 0.2, time: 9 }] });
    enemy.reduceTheSpeed(9, 0.9);
    // The later slow takes the place of the stronger one before it. With the affix's 0.2 the sum
    // is 1 + 0.2 - 0.4 = 0.8; adding both slows would leave nothing.
    enemy.reduceTheSpeed(9, 0.4);
    fight.frames(2);
    expect(paceOf(enemy)).toBeCloseTo(66 * 0.8, 0);
    enemy.doFrozen(1.5);
    // A shorter freeze must not cut the longer one. After one second the 0.3 would be over, but
    // the 1.5 still holds.
    enemy.doFrozen(0.3);
    fight.run(1);
    // Resuming the battle must not set a frozen figure moving again, so the pause comes in the
    // middle of the freeze.
    Combat.combatSystem.playPause();
    Combat.combatSystem.playResume();
    expect([paceOf(enemy), figureOf(enemy).timeScale, shows(enemy, 'Freeze')]).toEqual([0, 0, true]);
    // The freeze has now lasted 1 + 0.1 (the frames that `paceOf` ran) + 0.5 = 1.6 seconds, just
    // past its 1.5. The animation returns to the slowed 0.8, not to 1.
    fight.run(0.5);
    expect([figureOf(enemy).timeScale, shows(enemy, 'Freeze')]).toEqual([expect.closeTo(0.8), false]);
  });

  it('is knocked back by about the distance, and pulled for one step', async () => {
    const { spawn, fight } = await openArena();
    const enemy = spawn({ y: 500 });
    const { y } = enemy.getPosition();
    enemy.doRepel(200);
    fight.frames(20);
    // A precision of -1 allows a difference of less than 5, which leaves room for walking during
    // these frames.
    expect(enemy.getPosition().y - y).toBeCloseTo(200, -1);
    // The target is so far to the right that the pull is practically level, and the 200 points of
    // the knock-back do not matter. Ten frames later the enemy has moved only 10 points sideways,
    // so the pull does not go on.
    enemy.beingPulledByTractionForce({ x: 1e6, y }, 300);
    fight.frames(10);
    expect(enemy.getPosition().x).toBeCloseTo(10);
  });

  it.each<[string, (enemy: CEnemyCtrl) => void]>([
    ['knocked', (enemy) => enemy.doRepel(900)],
    ['sent', (enemy) => enemy.sendBack(900)],
    ['pulled', (enemy) => enemy.beingPulledByTractionForce({ x: 0, y: 1e6 }, 1e5)],
  ])('is %s back no farther than to where enemies appear', async (_, displace) => {
    const { spawn, fight } = await openArena();
    const enemy = spawn({ y: 500 });
    displace(enemy);
    // The enemy walks down again after the push, so its last position would hide an overshoot. The
    // highest point of all 30 frames is kept instead.
    let highest = 0;
    for (let frame = 0; frame < 30; frame++) {
      fight.frames();
      highest = Math.max(highest, enemy.getPosition().y);
    }
    expect(highest).toBeCloseTo(880, -1);
  });

  // The second column is where the flag stands; an empty object means no flag. The first flag is
  // almost level with the enemy, so the knock-back goes sideways. A speed of 1000 covers about 500
  // points in 30 frames, far more than the 170 between x = 300 and the edge.
  it.each<[string, Partial<Point>, (enemy: CEnemyCtrl) => void]>([
    ['knocked away from a flag', { x: 0, y: 400 }, (enemy) => enemy.doRepel(900)],
    ['lured by a flag beyond the edge', { x: 900, y: 400 }, (enemy) => enemy.model.setSpeed(1000)],
    ['pulled', {}, (enemy) => enemy.beingPulledByTractionForce({ x: 900, y: 400 }, 1e5)],
  ])('stays in sight when it is %s', async (_, flag, displace) => {
    const { spawn, fight } = await openArena();
    const enemy = spawn({ x: 300, y: 400 });
    if ('x' in flag) enemy.model.flag = { node: { isValid: true, ...flag } } as ExplosiveFlagView;
    displace(enemy);
    let farthest = 0;
    for (let frame = 0; frame < 30; frame++) {
      fight.frames();
      farthest = Math.max(farthest, enemy.getPosition().x);
    }
    // An exact match, because the enemy is stopped right at the edge and not merely near it.
    expect(farthest).toBe(470);
  });

  it('bounces off the parapet', async () => {
    const { spawn, fight } = await openArena();
    const enemy = spawn({ id: SPIDER, x: 450 });
    // Heads right and down from close to the edge, so that it meets the parapet well within the
    // four seconds.
    enemy.model.setDir({ x: 1, y: -1 });
    fight.run(4);
    expect(enemy.model.dir.x).toBeLessThan(0);
    expect(enemy.getPosition().x).toBeLessThan(450);
  });

  it('finishes a summoning that a freeze interrupted', async () => {
    const { spawn, fight } = await openArena();
    const enemy = spawn({ affixes: [{ id: 2026, value: 1, monster: 301 }] });
    // The first hit sets off the summoning, and the freeze follows before any frame has passed.
    // When the ice is gone the enemy must still be in `Summon` and then walk on by itself, or it
    // would be stuck there.
    enemy.beingHit(1, false);
    enemy.doFrozen(1);
    fight.run(1);
    expect(enemy.state).toBe(EnemyState.Summon);
    fight.until(() => enemy.state === EnemyState.Walking, 1);
  });
});

describe('at the wall', () => {
  it('strikes at once and then by its interval, weakened if weak, and not while frozen', async () => {
    const { besiege, fight, hits } = await openArena();
    const enemy = besiege();
    expect(hits).toEqual([{ damage: 10, enemy: enemy.uniqueId, closeCombat: true }]);
    enemy.doWeak(3, 0.3);
    // Vertigo covers the whole interval, and the next strike still comes after 2 seconds. Its
    // damage is 10 × (1 - 0.3) = 7.
    enemy.doVertigo(3);
    expect(fight.until(() => hits.length === 2)).toBeCloseTo(2, 0);
    expect(hits[1].damage).toBe(7);
    enemy.doFrozen(4);
    // The strike was due after 2 seconds and waits for the ice to melt at 4. The interval does not
    // start anew then, which would make it 6.
    expect(fight.until(() => hits.length === 3)).toBeCloseTo(4, 0);
  });

  it.each<[string, (enemy: CEnemyCtrl) => void]>([
    ['a knock-back', (enemy) => enemy.doRepel(100)],
    ['being sent back', (enemy) => enemy.sendBack(150)],
    ['being sent back less than a step', (enemy) => enemy.sendBack(0.01)],
    ['being put inside the wall', (enemy) => enemy.sendBack(-10)],
  ])('attacks again from the wall after %s', async (_name, displace) => {
    const { besiege, fight, hits } = await openArena();
    const enemy = besiege();
    const { y } = enemy.getPosition();
    displace(enemy);
    // The first of the three hits is the one `besiege` waited for. Two more show that the enemy
    // has not just struck once on its return but keeps its rhythm.
    fight.until(() => hits.length === 3, 10);
    expect(Math.abs(enemy.getPosition().y - y)).toBeLessThan(15);
  });

  it('follows the crumbling wall, also from deep inside it', async () => {
    const { besiege, fight, hits } = await openArena();
    const front = besiege();
    // Starts far behind the front enemy, where the wall's edge has already passed it. It must go
    // on striking without sinking much deeper.
    const deep = besiege({ x: 200, y: -560 });
    const { y } = front.getPosition();
    damageWall(0.35);
    damageWall(0.25);
    fight.run(3);
    // Empties the array in place, since the arena's listener keeps pushing to this same one. It
    // also drops the two entries from `damageWall`, which have no enemy and would put `undefined`
    // in the set below.
    hits.length = 0;
    // Slightly longer than the attack interval of 2 seconds, so each of the two has time for at
    // least one strike.
    fight.run(2.2);
    expect(y - front.getPosition().y).toBeGreaterThan(15);
    expect(deep.getPosition().y).toBeGreaterThan(-575);
    expect(new Set(hits.map(({ enemy }) => enemy))).toEqual(new Set([front.uniqueId, deep.uniqueId]));
  });

  it('lets the chest escape after six seconds, and opens it if it is broken before', async () => {
    const { spawn, fight, kill } = await openArena();
    const escaping = spawn({ id: CHEST, isBox: true, y: -450 });
    fight.until(() => shows(escaping, 'Countdown'), 2);
    // The countdown is already showing when this wait begins, so the result is the length of the
    // countdown alone.
    expect(fight.until(() => escaping.state === EnemyState.Destroied)).toBeCloseTo(6, 0);
    expect(fight.screen(UIID.CombatCardBox)).toBeUndefined();

    fight.run(1);
    const chest = spawn({ id: CHEST, isBox: true });
    expect([shows(chest, 'Countdown'), chest.model.exp]).toEqual([false, 0]);
    kill(spawn());
    chest.beingHit(1000, false);
    fight.until(() => fight.screen(UIID.CombatCardBox), 1);
    // The battle stands still while the card box is open.
    expect(Combat.combatSystem.getPlayPause()).toBe(true);
  });
});

describe('ranged enemies', () => {
  it.each(['atOnce', 'late'] as const)('fire from mid-field, one hit a shot (pool %s)', async (pool) => {
    const { spawn, fight, hits } = await openArena({ pool });
    const imp = spawn({ id: IMP, y: 200 });
    imp.doWeak(99, 0.3);
    fight.until(() => Combat.enemySystem.bullets.length, 5);
    expect(imp.getPosition().y).toBeCloseTo(2, -1);
    // Long enough for the shot to land. Comparing the whole array then proves that it hit once,
    // and the bullet must have left the system's list as well.
    fight.run(2);
    expect(hits).toEqual([{ damage: 7, enemy: imp.uniqueId, closeCombat: false }]);
    expect(Combat.enemySystem.bullets).toEqual([]);
  });

  it('hit the wall at point-blank range', async () => {
    const { besiege, hits } = await openArena();
    besiege({ id: IMP, y: -460 });
    expect(hits).toHaveLength(1);
  });

  it('are hit by their own rebounding shot', async () => {
    const { spawn, fight } = await openArena();
    Combat.triggerSystem.defensiveWallDamageRebound = () => 5;
    const imp = spawn({ id: IMP, y: -100 });
    imp.doWeak(99, 0.3);
    fight.until(() => !imp.isHPFull(), 3);
    // The rebound takes the full attack times the stubbed factor, 10 × 5 = 50, so 1000 becomes
    // 950. With the weakness it would be 7 × 5 = 35 and leave 965.
    expect(imp.model.currHP).toBe(950);
  });

  it('fly through their frozen body when they rebound', async () => {
    const { spawn, fight } = await openArena();
    const imp = spawn({ id: IMP, y: -100 });
    const hits = vi.spyOn(imp, 'beingHit');
    // Freezes and kills the imp at the moment its shot turns round. The ice keeps the dead body on
    // the field for the shot to meet, and the one call of `beingHit` counted below is the one made
    // here.
    const rebound = vi.spyOn(Combat.triggerSystem, 'defensiveWallDamageRebound').mockImplementation(() => {
      imp.doFrozen(9);
      imp.beingHit(1e9, false);
      return 5;
    });
    fight.until(() => rebound.mock.calls.length, 3);
    fight.run(2);
    expect(hits).toHaveBeenCalledTimes(1);
  });

  it('all have a projectile', async () => {
    await openArena();
    const ids = [...ExcelMMonster.Inst.getAllMonsterData().values()].map(({ listId }) => listId);
    const ranged = [...new Set(ids)].filter(
      (id) => ExcelMMonsterAttributes.Inst.getDataById(id)!.attackDistance,
    );
    // Guards the next check, which would pass on an empty list without having looked at anything.
    expect(ranged).toContain(IMP);
    // Lists the ids without a prefab instead of counting them, so that a failure names the
    // monsters concerned.
    expect(ranged.filter((id) => !assets.take('MorvBundle', enemyBulletPath(id), Prefab))).toEqual([]);
  });
});

describe('bosses', () => {
  it.each([
    [202, 102],
    [205, 105],
    [206, 106],
    [207, 107],
    [208, 108],
    [209, 109],
    [214, 114],
  ])('%i calls its own kind to its place at the first hit, and these bring no cards', async (id, kind) => {
    const { spawn, fight } = await openArena();
    const boss = spawn({ id });
    boss.beingHit(1, false);
    fight.run(1);
    // The called monsters are compared by picture, as the table's `kind` is a list id that is
    // looked up for map 1, while the model has an id of its own.
    const imageOf = (monster: number) => ExcelMMonster.Inst.getDataByListIdAndMap(monster, 1)!.image;
    const called = fight.enemies.filter((enemy) => enemy !== boss);
    for (const enemy of called)
      expect(Math.abs(enemy.getPosition().x - boss.getPosition().x)).toBeLessThan(160);
    expect(called.map(({ model }) => [imageOf(model.id), model.exp])).toEqual(
      Array(3).fill([imageOf(kind), 0]),
    );
  });
});

describe('hits', () => {
  it('answer with a flash and a number, do at least 1, and tell a dodge from a miss', async () => {
    const enemy = (await openArena()).spawn({ hp: 5000 });
    enemy.beingHit(0.4, false);
    enemy.beingHit(1500, true);
    // Both hits do no damage, and the second argument decides the word: left out, it is a dodge;
    // given as false, the enemy is immune. Neither is raised to the minimum of 1, so the HP are
    // 5000 - 1 - 1500 = 3499.
    enemy.beingHit(0);
    enemy.beingHit(0, false);
    expect(enemy.model.currHP).toBe(3499);
    expect(figureOf(enemy).dye).not.toBeNull();
    const words = [textByKey('combat_floating_dodge'), textByKey('combat_floating_immune')];
    expect(floatingTexts()).toEqual(['1', '1.5K', ...words]);
  });

  it('count a kill once, and for a skill only if one made it', async () => {
    const { spawn } = await openArena();
    const [first, second] = [spawn(), spawn()];
    first.beingHit(1000, false, 105);
    // The enemy is already dead, so this hit gives skill 110 neither a kill nor an entry. The id 0
    // on the next line stands for no skill: that kill counts in the total alone.
    first.beingHit(1000, false, 110);
    second.beingHit(1000, false, 0);
    const { killNum, skillStat } = Combat.model.combatData;
    expect([killNum, skillStat[105].killNum, skillStat[110], skillStat[0]]).toEqual([
      2,
      1,
      undefined,
      undefined,
    ]);
  });

  it('sum the vulnerabilities, the conditional ones only while their condition holds', async () => {
    const enemy = (await openArena()).spawn();
    enemy.doIncreasedDamage(5, 100, false);
    // Without the stacking flag a second vulnerability is ignored, even a larger one. The next one
    // has the flag and is added: 100 + 100 = 200.
    enemy.doIncreasedDamage(5, 900, false);
    enemy.doIncreasedDamage(5, 100, true);
    enemy.doIncreasedDamageByCondition(5, 300, false, 110, State.Frozen);
    enemy.doIncreasedDamageByCondition(5, 300, false, 110, State.Frozen);
    expect(enemy.getIncreasedDamage(skill({ id: 110 }))).toBe(200);
    enemy.doFrozen(1);
    // Once the enemy is frozen, the conditional 300 counts for skill 110, and once although it was
    // given twice: 200 + 300 = 500. Skill 101 stays at 200.
    expect([110, 101].map((id) => enemy.getIncreasedDamage(skill({ id })))).toEqual([500, 200]);
  });

  it('may send back to the start, but nobody who is never knocked back', async () => {
    const { spawn } = await openArena();
    Combat.triggerSystem.teleportBackToBirthPoint = () => true;
    const heights = [GOBLIN, MOUNTAIN_KING, SHADOW_HYDRA].map((id) => {
      const enemy = spawn({ id, y: 800 });
      // Moves the enemy away from its start first, so that 800 can only come from being sent back
      // and 100 from staying.
      enemy.setPosition({ x: 0, y: 100 });
      enemy.beingHit(1);
      return enemy.getPosition().y;
    });
    expect(heights).toEqual([800, 100, 100]);
  });

  it('stack frostbite up to its limit, and only renew a burn', async () => {
    const enemy = (await openArena()).spawn();
    // The second argument is the limit: five applications leave three stacks.
    for (let i = 0; i < 5; i++) enemy.doFrostbite(2, 3);
    enemy.doBurning(1, State.BurnMark, 4, 50);
    enemy.doBurning(6, State.BurnMark, 9, 90);
    // The second burn brought only its duration of 6. Its values 9 and 90 are dropped in favour of
    // the first 4 and 50.
    expect(enemy.getDebuffCountByStateType(State.Frostbite)).toBe(3);
    expect(enemy.getDebuff(State.BurnMark)).toMatchObject({ duration: 6, value: 4, value2: 50 });
  });
});

describe('a boss', () => {
  it('is drawn over the monsters in front of it', async () => {
    const { spawn, fight } = await openArena();
    const [boss, front, back] = [spawn({ id: MINOTAUR, y: 500 }), spawn({ y: 400 }), spawn({ y: 600 })];
    fight.run(0.3);
    // A higher sibling index is drawn later and so on top. By height the boss would come between
    // the two goblins; it gets the last place all the same.
    expect([back, front, boss].map(({ node }) => node.siblingIndex)).toEqual([0, 1, 2]);
  });

  it('rages in a golden bubble while spells do it no harm, and the bubble blinks before that ends', async () => {
    const { spawn, fight } = await openArena();
    const [goblin, boss] = [spawn({ affixes: [{ id: 2014, hp: 0.5, time: 6 }] }), spawn({ id: MINOTAUR })];
    // Takes 600 of 1000 HP, which brings both below the half at which the affix sets in.
    for (const enemy of [goblin, boss]) enemy.beingHit(600, false);
    // Samples the bubble every 0.05 seconds and returns how many different opacities it saw: 1
    // means steady, 2 means blinking.
    const opacities = (seconds: number) => {
      const seen = new Set<number>();
      for (let i = 0; i < 20 * seconds; i++) {
        fight.run(0.05);
        seen.add(boss.node.getChildByName('Invulnerable')!.opacity);
      }
      return seen.size;
    };
    expect(opacities(4)).toBe(1);
    expect([goblin, boss].map((enemy) => shows(enemy, 'Rage'))).toEqual([false, true]);
    expect(opacities(1.8)).toBe(2);
    // Brings the total to 4 + 1.8 + 0.5 = 6.3 seconds, by when both effects have to be gone.
    fight.run(0.5);
    expect(['Rage', 'Invulnerable'].map((effect) => shows(boss, effect))).toEqual([false, false]);
  });
});

describe('death', () => {
  it.each([
    { FreezeBug: true, seconds: 2 },
    { FreezeBug: false, seconds: 0 },
  ])('waits for the ice to melt, if it is to: $FreezeBug', async ({ FreezeBug, seconds }) => {
    const { spawn, fight } = await openArena();
    PoolSystem.Inst.FreezeBug = FreezeBug;
    // The pool is shared, so the flag is put back even when the expectation fails. Other tests
    // count on bodies staying in the ice.
    onTestFinished(() => void (PoolSystem.Inst.FreezeBug = true));
    const enemy = spawn();
    enemy.doFrozen(2);
    enemy.beingHit(1000, false);
    expect(fight.until(() => !fight.enemies.length)).toBeCloseTo(seconds, 0);
  });

  it('waits again once a freeze cannot be shown', async () => {
    const { spawn } = await openArena();
    const enemy = spawn();
    // Every request to the pool now fails at once, so the ice cannot be shown. This failure is
    // what switches the flag back on.
    vi.spyOn(PoolSystem.Inst, 'getNode').mockImplementation((_bundle, _path, done) =>
      done?.(new Error('lost')),
    );
    expectError('lost');
    PoolSystem.Inst.FreezeBug = false;
    enemy.doFrozen(2);
    expect(PoolSystem.Inst.FreezeBug).toBe(true);
  });

  it('bursts, and leaves a clean node for the next enemy', async () => {
    const { spawn, fight, kill } = await openArena();
    const first = spawn();
    // The slow, the flash of the hit and the shield all leave marks on the node, which the next
    // enemy must not inherit.
    first.reduceTheSpeed(9, 0.5);
    first.beingHit(1, false);
    first.addShield(1);
    first.beingHit(1, false);
    expect(shadows()).toHaveLength(1);
    kill(first);
    fight.frames(2);
    const burst = Combat.areaCtrl.rootNode.find('DeadEffect01')!;
    expect([burst.isLive, shadows()]).toEqual([true, []]);
    fight.run(1.1);
    expect(burst.isLive).toBe(false);

    const second = spawn();
    fight.run(0.3);
    // The checks after this mean something only if the node really is the used one and not a new
    // one.
    expect(second.node).toBe(first.node);
    expect(figureOf(second)).toMatchObject({ dye: null, color: '#ffffff', playing: 'run', timeScale: 1 });
    expect([figureOf(second).node.opacity, shows(second, 'Shield')]).toEqual([255, false]);
  });

  it('of a boss earns the card wheel; its arrival shows the banner and its health bar', async () => {
    const { spawn, fight } = await openArena();
    const [goblin, boss] = [spawn(), spawn({ id: MINOTAUR })];
    expect(fight.screen(UIID.BossAppears)).toBeDefined();
    expect([goblin, boss].map((enemy) => shows(enemy, 'HPBar'))).toEqual([false, true]);
    const wheel = vi.spyOn(Combat.uiRootCtrl, 'showCardWheelUI');
    boss.beingHit(1e9, false);
    // The wheel comes a little after the death, so the test waits for the call before it looks at
    // the pause.
    fight.until(() => wheel.mock.calls.length, 1);
    expect(Combat.combatSystem.getPlayPause()).toBe(true);
  });

  it('returns an effect that arrives after its enemy has gone', async () => {
    const { spawn, fight } = await openArena({ pool: 'late' });
    const enemy = spawn();
    // With the late pool the shield's node is still on its way when the last hit kills the enemy.
    // It must not be hung on a node that has already been given back.
    enemy.addShield(1);
    enemy.beingHit(1, false);
    enemy.beingHit(1000, false);
    fight.run(0.3);
    expect(shows(enemy, 'Shield')).toBe(false);
  });
});
