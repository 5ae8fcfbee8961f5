/*
 * Follows tornadoes from being set down to their end: targets, movement, damage pulses, the larger
 * tornado left behind, the lightning form and the effects of gems and triggers. A helper starts
 * the fight and returns once the first tornado has started. Tests that must change the count or
 * speed beforehand start the arena themselves. After that they let time pass or call the hit, move
 * and death handlers directly to isolate one rule. Spies are removed after each test.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { CircleCollider } from '#engine/contact/CircleCollider';
import { Combat } from '#game/battle/Combat';
import { Debuff } from '#game/rules/debuffs/Debuff';
import { EmBulletType, EmSkillGroup, EmSkillSeries } from '#game/skills/SkillConst';
import type { CSTornadoCtrl } from '#game/skills/tornado/CSTornadoCtrl';
import { type ArenaOptions, damageTo, startArena } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const { Tornado, BigTornado, LightningTornado, LittleTornadoSkinSkill, ElectricShock } = EmBulletType;

/** Starts a fight and returns once the first tornado is on the field. */
async function withTornado(options: ArenaOptions) {
  const arena = await startArena<CSTornadoCtrl>(EmSkillGroup.Tornado, options);
  arena.fight.until(() => arena.batches[0]?.[0].isStart());
  return { ...arena, tornado: arena.batches[0][0] };
}

/**
 * The enemies are nearly 600 apart, so a tornado has to travel to reach the next one and the
 * targets are easy to tell apart.
 */
const TRIANGLE = [
  { x: -300, y: 0 },
  { x: 300, y: 0 },
  { x: 0, y: 500 },
];

afterEach(() => vi.restoreAllMocks());

// The number set down is half the count, rounded up: 3 gives 2, while 1 and 2 both give 1.
it.each([
  [1, 1],
  [2, 1],
  [3, 2],
])('a count of %i sets down %i on one enemy, heading for different ones', async (count, expected) => {
  const { fight, skill, batches } = await startArena(EmSkillGroup.Tornado, { monsters: TRIANGLE });
  // The count has to be replaced before the first cast, which is why this test does not use the
  // helper.
  vi.spyOn(skill.model, 'getBulletCount').mockReturnValue(count);
  fight.until(() => batches.length > 0);
  const [batch] = batches;
  expect(batch).toHaveLength(expected);
  expect(new Set(batch.map(({ model }) => model.target)).size).toBe(expected);
  expect(batch.at(-1)!.getPosition()).toEqual(batch[0].getPosition());
});

it('wanders on to the next enemy, and the cooldown starts when it ends', async () => {
  const { fight, skill, tornado } = await withTornado({ monsters: TRIANGLE });
  const { target } = tornado.model;
  fight.until(() => tornado.model.target !== target, 4);
  expect(skill.model.cd).toBe(0);
  fight.until(() => tornado.isDead());
  // The cooldown does not start in the same instant as the end, so a few frames are allowed for
  // it.
  fight.frames(6);
  expect(skill.model.cd).toBeGreaterThan(0);
});

it('hits everyone inside once in each pulse, also in the last of a fractional count', async () => {
  const monsters = Array.from({ length: 8 }, (_, i) => ({ x: 4 * i, y: 0 }));
  const arena = await startArena(EmSkillGroup.Tornado, { cards: [264, 266, 150], monsters });
  // A tornado that stands still keeps all eight enemies, spread over only 28 units, inside for
  // each pulse. The number of hits then equals the number of pulses.
  vi.spyOn(arena.skill.model, 'getMoveSpeed').mockReturnValue(0);
  const hits = arena.monsters.map((monster) => vi.spyOn(monster, 'beingHit'));
  const slot = vi.spyOn(arena.skill.skillShowCtrl!, 'updateDuration');
  arena.fight.until(() => arena.launched(BigTornado).length > 0);
  const [tornado] = arena.launched(Tornado);
  expect(tornado.model.damageCount).toBe(12.5);
  // The count of 12.5 means twelve full pulses and a last one for the remaining half, and that one
  // must reach everyone too. The numbers are read as soon as the large tornado appears, before its
  // own hits can add up.
  expect(hits.map(({ mock }) => mock.calls.length)).toEqual(monsters.map(() => 13));
  expect(slot).toHaveBeenLastCalledWith(0, 6);
});

it('leaves a larger tornado that stays in place and that cards do not lengthen', async () => {
  const { fight, launched, tornado } = await withTornado({ cards: [264, 268, 266, 150], monsters: TRIANGLE });
  const radius = ({ view }: typeof tornado) => view.getComponent(CircleCollider)!.radius;
  expect(radius(tornado)).toBeCloseTo(1.25 * tornado.model.damageRangeRadius);
  fight.until(() => launched(BigTornado)[0]?.isStart());
  fight.run(2);
  const [big] = launched(BigTornado);
  expect(radius(big)).toBeCloseTo(1.3 * big.model.damageRangeRadius);
  // After two seconds the large tornado is still where the first one ended, although there are
  // enemies elsewhere to go to.
  expect(big.getPosition()).toEqual(tornado.getPosition());
  // Cards 264, 266 and 150 are held here too. They bring the plain tornado to 12.5 in the test
  // above, but the large one keeps 10.
  expect(big.model.damageCount).toBe(10);
});

it.each([
  [Tornado, [], 1],
  [LightningTornado, [266, 151], 0],
])('only the plain tornado pulls from afar and reports kills (%i)', async (type, cards, expected) => {
  const { skill, tornado, monsters } = await withTornado({ cards, monsters: [{ x: 0, y: 0 }] });
  const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
  const kills = vi.spyOn(Combat.triggerSystem, 'skillKillEnemy');
  const { traction } = skill.model.debuffs.find(({ id }) => id === Debuff.pull)!;
  // The enemy is at the origin, so the first move passes just within the pull distance and the
  // second just beyond it. The plain tornado must therefore pull once, and the lightning form not
  // even from the nearer point.
  skill.skillBulletMove({ x: 0.9 * traction, y: 0 }, type);
  skill.skillBulletMove({ x: 1.2 * traction, y: 0 }, type);
  skill.targetDead(tornado, monsters[0]);
  expect(added.mock.calls.filter(([id]) => id === Debuff.pull)).toHaveLength(expected);
  expect(kills).toHaveBeenCalledTimes(expected);
});

it('a lightning tornado shocks from its cloud, and its shocks end with it', async () => {
  // Twelve enemies close together leave enough different targets for the number of shocks that the
  // card gives.
  const monsters = Array.from({ length: 12 }, (_, i) => ({ x: 20 * i }));
  const { fight, skill, tornado, launched } = await withTornado({ cards: [266, 151], monsters });
  const count = skill.model.getCardById(151)!.getAttrValue(1);
  fight.until(() => launched(ElectricShock)[0]?.isStart());
  const shocks = launched(ElectricShock);
  expect(skill.model.series).toBe(EmSkillSeries.ElectricalSystem);
  expect(new Set(shocks.map(({ model }) => model.target)).size).toBe(count);
  expect(shocks[0].getPosition().y - tornado.getPosition().y).toBeGreaterThanOrEqual(255);
  tornado.disappear();
  fight.frames(2);
  // The shocks are checked two frames after the tornado is removed, so they must have ended with
  // it and not run out by themselves.
  expect(shocks.every((shock) => shock.isDead())).toBe(true);
});

// The two offsets enclose the edge of the centre line: 50 still gets a fifth more damage, 60 only
// the base of 100.
it.each([
  [50, 120],
  [60, 100],
])('with the centre-line gem, an enemy %i beside the axis takes %i percent', async (offset, percent) => {
  const { tornado, monsters } = await withTornado({ monsters: [{ x: 0, y: 0, hp: 1000 }] });
  Combat.triggerSystem.setTriggers([trigger(1281)]);
  vi.spyOn(Combat.combatSystem, 'calcSkillDamage').mockReturnValue({ damage: 100, crit: false });
  tornado.model.setPosition({ x: monsters[0].getPosition().x + offset, y: 0 });
  tornado.hitTheTarget(monsters[0].uniqueId);
  expect(damageTo(monsters[0])).toBe(percent);
});

it('ends at an enemy that absorbs it', async () => {
  const { tornado, monsters } = await withTornado({ monsters: [{}] });
  vi.spyOn(monsters[0], 'canBeAbsorbed').mockReturnValue(true);
  tornado.hitTheTarget(monsters[0].uniqueId);
  expect(tornado.isDead()).toBe(true);
});

it('casts again while a lengthened tornado outlasts the cooldown', async () => {
  const { fight, skill, tornado, launched } = await withTornado({ monsters: TRIANGLE });
  tornado.increaseDuration(10);
  // Normally the cooldown waits for the tornado's end. This one lasts longer than the cooldown, so
  // a second one must be out while the first still lives, and both are expected to be alive.
  fight.run(skill.model.maxCD + 0.5);
  expect(launched(Tornado).map((each) => each.isDead())).toEqual([false, false]);
});

it("keeps a trigger's little tornadoes inside the field", async () => {
  const { skill, tornado, launched } = await withTornado({ monsters: [{}] });
  const { right, bottom } = Combat.model.wallRect;
  // The tornado is put 200 beyond both the right and the bottom edge. Each little one is brought
  // back to 32 inside the right edge and 256 above the bottom, so both share one corner.
  tornado.model.setPosition({ x: right + 200, y: bottom - 200 });
  skill.castSkillByTrigger(LittleTornadoSkinSkill, 2, undefined, 0, tornado);
  const corner = { x: right - 32, y: bottom + 256 };
  expect(launched(LittleTornadoSkinSkill).map((each) => each.getPosition())).toEqual([corner, corner]);
});

it('hurts a crowd more once it carries lightning', async () => {
  // The remainder scatters x over the width without chance: -450, -103, 244, -309 and so on, while
  // y falls from 450 to -330. Both runs therefore meet the same crowd.
  const crowd = Array.from({ length: 14 }, (_, i) => ({ x: ((i * 347) % 900) - 450, y: 450 - 60 * i }));
  const damage = async (cards: number[]) => {
    const { fight, monsters } = await startArena(EmSkillGroup.Tornado, { cards, monsters: crowd });
    fight.run(60);
    return monsters.reduce((sum, monster) => sum + damageTo(monster), 0);
  };
  // Both runs hold card 266, so the difference comes from card 151. Only the order of the two
  // totals is checked, which leaves the balance numbers free to change.
  expect(await damage([266, 151])).toBeGreaterThan(await damage([266]));
});
