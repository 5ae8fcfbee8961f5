/*
 * Plays the ice cone skill in a simulated arena: a test places enemies and picks cards, advances
 * the fight, then reads which bullets were launched, whom they aim at and how much damage arrived.
 * The tests cover the ordinary cast first, then what cards, level and triggers add to it: shards,
 * a frost nova, storms, bounces, ice falls and swords. Many of them forget the skill partway,
 * because its next cast would otherwise blur the counts. Spies on the shared Combat systems must
 * be in place before the hits they are meant to change.
 */
import { expect, it, vi } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { Combat } from '#game/battle/Combat';
import { EmStateType } from '#game/rules/debuffs/EmStateType';
import { EdgeWall } from '#game/skills/CBulletCtrl';
import { DragType } from '#game/skills/drag/DragType';
import { dragCasts } from '#game/skills/drag/dragCasts';
import { EmBulletType, EmSkillGroup } from '#game/skills/SkillConst';
import { type ArenaOptions, damageTo, startArena, turnOf } from '#tests/battle/skills/arena';
import { trigger } from '#tests/battle/triggers/fakes';

const arena = (options: ArenaOptions) => startArena(EmSkillGroup.IceConeTechnique, options);
const { IceConeTechnique: Cone, SmallBorneol, SpeedIceGun, IceStorm, IceFall } = EmBulletType;
const { IceConeWallSkinSkill: Sword, UnreinforcedFrostNova } = EmBulletType;

/**
 * The enemies stand 200 apart in a line from y 0 upwards. The huge hp keeps them alive, so that a
 * death can't change the targets in the middle of a test.
 */
const column = (count: number, x = 0) =>
  Array.from({ length: count }, (_, i) => ({ x, y: 200 * i, hp: 1e6 }));
/**
 * With the result fixed, totals can be compared exactly; whatever is then added to or multiplied
 * with 100 shows up in the damage.
 */
const fixDamage = (damage: number) =>
  vi.spyOn(Combat.combatSystem, 'calcSkillDamage').mockReturnValue({ damage, crit: false });

it('waits for an enemy in range, then pierces two and stops at the third', async () => {
  // The four enemies start at the same spot, out of range, so the first second must pass without a
  // cast.
  const { fight, skill, monsters, batches } = await arena({ monsters: Array(4).fill({ y: 1100 }) });
  fight.run(1);
  // A cooldown of 0 proves that waiting costs nothing: the skill stays ready and can fire as soon
  // as somebody comes into range.
  expect([batches, skill.model.cd]).toEqual([[], 0]);
  for (const [i, monster] of monsters.entries()) monster.setPosition({ x: 0, y: 200 * i });
  fight.run(1.5);
  // Three enemies are hurt because the cone goes through the first two and is used up by the
  // third; the fourth, at y 600, is shielded by them.
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([true, true, true, false]);
});

// Each inner list of targets is one batch, in the order of launching. With cards 225 and 223 and
// three enemies, the first batch takes enemies 0 and 1 and the second takes enemy 2; with 223
// alone and a lone enemy, both batches aim at it.
it.each([
  { cards: [225], enemies: 1, targets: [[0]] },
  { cards: [225, 223], enemies: 3, targets: [[0, 1], [2]] },
  { cards: [223], enemies: 1, targets: [[0], [0]] },
])('with $cards aims at $targets of $enemies enemies', async ({ cards, enemies, targets }) => {
  const { fight, monsters, batches } = await arena({ cards, monsters: column(enemies) });
  fight.run(0.3);
  expect(batches.map((batch) => batch.map(({ model }) => monsters.indexOf(model.target!)))).toEqual(targets);
});

it('throws shards and a frost nova once per cast cycle, never at the first victim', async () => {
  const { fight, skill, monsters, launched } = await arena({
    level: lastSkillLevel,
    cards: [111, 223],
    monsters: column(5),
  });
  fight.until(() => launched(SmallBorneol).length);
  // Enemy 0 is the cone's first victim, so the three shards go to the ones behind it.
  expect(launched(SmallBorneol).map(({ model }) => monsters.indexOf(model.target!))).toEqual([1, 2, 3]);
  // The cones already in flight carry on, but no new cast can add shards or a second nova to the
  // counts below.
  Combat.skillSystem.forgetSkill(skill.id);
  fight.run(0.2);
  expect(launched(SmallBorneol)[0].model.speed).toBe(skill.model.getMoveSpeed() / 2);
  fight.run(2);
  // Two more seconds give the cone time to pierce further enemies. The counts must stay at three
  // shards and one nova, since they belong to the cast and not to each hit.
  expect([launched(SmallBorneol).length, launched(UnreinforcedFrostNova).length]).toEqual([3, 1]);
  // The player never picked the frost nova here, so the skill that throws it exists as a helper.
  expect(Combat.skillSystem.getSkillById(EmSkillGroup.FrostNova)?.isHelper).toBe(true);
});

it('follows each hit of the rifle with a cone at the next enemy', async () => {
  const { fight, monsters, launched } = await arena({
    cards: [112],
    monsters: [{ y: 0 }, { x: 400, y: 300 }],
  });
  fight.run(1.6);
  // The second enemy stands off to the side of the first, so the damage to it comes from the cone
  // that follows the rifle's hit.
  expect([launched(SpeedIceGun).length, launched(Cone).length]).toEqual([1, 1]);
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([true, true]);
});

it('hurts a lone enemy more with the rifle, though no cone follows there', async () => {
  const damage = async (cards: number[]) => {
    const { fight, monsters } = await arena({ cards, monsters: [{}] });
    fight.run(10);
    return damageTo(monsters[0]);
  };
  // The two arenas differ in card 112 alone. A lone enemy leaves the following cone without a
  // target, so the gain has to come from the rifle's own hits.
  expect(await damage([221, 112])).toBeGreaterThan(await damage([221]));
});

it('fans storms 0.8 s apart', async () => {
  const { fight, skill, launched } = await arena({ monsters: [{ y: 600 }] });
  // Both waves are ordered at once, yet after 1 s just the seven storms of the first are out; 0.8
  // s later the two of the second bring the count to nine.
  skill.castSkillByTriggerWave(IceStorm, 7);
  skill.castSkillByTriggerWave(IceStorm, 2);
  fight.run(1);
  const turns = launched(IceStorm).map((cone) => turnOf(cone, Combat.getShootPosition(1)));
  // The first storm flies straight and the others alternate to either side in steps of 3 degrees,
  // so seven storms reach 9 degrees each way.
  expect(turns).toEqual([0, -3, 3, -6, 6, -9, 9]);
  fight.run(0.8);
  expect(launched(IceStorm)).toHaveLength(9);
});

// The bonus brings the total to 250 at both levels. It therefore doesn't simply add to the 100
// more that the last level gives by itself.
it.each([
  { level: 1, bonus: undefined, damage: 100 },
  { level: 1, bonus: 499, damage: 250 },
  { level: lastSkillLevel, bonus: undefined, damage: 200 },
  { level: lastSkillLevel, bonus: 499, damage: 250 },
])('deals $damage at level $level with a bounce bonus of $bonus', async ({ level, bonus, damage }) => {
  const { fight, skill, monsters, launched } = await arena({ level, monsters: [{ x: 300, y: 0, hp: 1e6 }] });
  Combat.triggerSystem.setTriggers(bonus ? [trigger(1257, bonus)] : []);
  fixDamage(100);
  fight.until(() => launched(Cone).length);
  Combat.skillSystem.forgetSkill(skill.id);
  // Damage is read once the first cone is dead, because it may hit the enemy again after a bounce.
  fight.until(() => launched(Cone)[0].isDead());
  expect(damageTo(monsters[0])).toBe(damage);
});

it('passes the bottom wall only until it has turned back', async () => {
  const { fight, launched } = await arena({ level: lastSkillLevel, monsters: [{ y: 600 }] });
  fight.run(0.2);
  const [cone] = launched(Cone);
  // The walls are reported to the same cone one after another, so the order matters: the first
  // touch of the bottom is ignored, the top turns the cone back, and the second touch of the
  // bottom ends it.
  const deaths = [EdgeWall.Bottom, EdgeWall.Top, EdgeWall.Bottom].map((wall) => {
    cone.collisionWithWall(wall);
    return cone.isDead();
  });
  expect(deaths).toEqual([false, false, true]);
});

it('replaces a curtain with the next, which falls from the middle outwards', async () => {
  const { fight, skill, launched } = await arena({});
  skill.castSkillByTrigger(IceFall, 2);
  // Rounding to two digits removes floating point noise, and the plus turns the text from toFixed
  // back into a number.
  const delays = launched(IceFall).map(({ model }) => [model.position.x, +model.delay.toFixed(2)]);
  expect(delays).toHaveLength(34);
  // A row has 17 columns 68 apart: the middle and eight on either side, the outermost at 544.
  // Column k waits 0.05 + 0.15 * (k - 1) seconds, so column 2 waits 0.2 and column 8 waits 1.1,
  // while the middle starts together with column 1.
  expect([delays[0], delays[2], delays[3], delays[16]]).toEqual([
    [0, 0.05],
    [68, 0.05],
    [-136, 0.2],
    [544, 1.1],
  ]);
  fight.run(4);
  skill.castSkillByTrigger(IceFall, 1);
  // The first 34 falls must be dead by now, and the ones still alive must be exactly those of the
  // second cast.
  expect(launched(IceFall).filter((fall) => !fall.isDead())).toEqual(launched(IceFall).slice(34));
});

it('freezes with an ice fall each time an enemy enters it, until its hits are used up', async () => {
  const { fight, skill, monsters, launched } = await arena({ monsters: [{ y: 3000, hp: 1e6 }] });
  Combat.skillSystem.forgetSkill(skill.id);
  vi.spyOn(Combat.triggerSystem, 'getDamageCount').mockReturnValue(2);
  vi.spyOn(Combat.triggerSystem, 'getDebuffTimeAddUp').mockReturnValue(3);
  skill.castSkillByTrigger(IceFall, 1);
  const [middle, ...others] = launched(IceFall);
  // With the neighbours gone, the damage below can come from the middle fall alone.
  for (const fall of others) fall.disappear();
  fight.run(1);
  fixDamage(10);
  // Each round puts the enemy into the fall and takes it out again, because staying inside would
  // count as a single entry. The first three entries deal 10 each and the fourth adds nothing, as
  // the fall has no hits left.
  const damages = [1, 2, 3, 4].map(() => {
    monsters[0].setPosition(middle.getPosition());
    fight.run(0.5);
    monsters[0].setPosition({ x: 0, y: 500 });
    fight.run(0.3);
    return damageTo(monsters[0]);
  });
  expect(damages).toEqual([10, 20, 30, 30]);
  expect(monsters[0].hasDebuff(EmStateType.Frozen)).toBe(true);
});

// The second value multiplies the attack, so 100 becomes 300, and the third is the distance of the
// push. Without values both fall back to 1.
it.each([
  { values: [0, 3, 150], damage: 300, pushed: 150 },
  { values: [], damage: 100, pushed: 1 },
])('throws an enemy back from the wall with the sword values $values', async ({ values, damage, pushed }) => {
  const { fight, skill, monsters, launched } = await arena({ monsters: [{ x: 0, y: -465, hp: 1e6 }] });
  Combat.skillSystem.forgetSkill(skill.id);
  const added = vi.spyOn(Combat.debuffSystem, 'addDebuff');
  dragCasts[DragType.FrostSwords]!({ point: { x: 0, y: 0 }, attack: 100, values, reach: 0 });
  fight.run(1);
  const swords = launched(Sword);
  // Fifteen swords stand 68 apart, the middle one and seven on either side. The default sort
  // compares as text, which is fine as long as the numbers have one digit.
  expect(swords.map(({ model }) => Math.abs(model.position.x) / 68).sort()).toEqual([
    0, 1, 1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 6, 7, 7,
  ]);
  expect(added.mock.calls[0][1].distance).toBe(pushed);
  // How many swords reach the enemy is left open; what counts is that each push comes with exactly
  // one hit.
  expect(damageTo(monsters[0])).toBe(damage * added.mock.calls.length);
});
