/*
 * Checks how Arcane Missiles are aimed, fanned, split and sent on, using an arena with monsters at
 * fixed places. The arena records each batch handed to the skill system, so the tests read the
 * models of the projectiles as well as the damage done. The skill first casts on the next skill
 * update, which leaves room to set up mocks and flags after the arena has started.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { Combat } from '#game/battle/Combat';
import { EmBulletType, EmSkillGroup, EmSkillSeries } from '#game/skills/SkillConst';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';
import { type ArenaOptions, damageTo, startArena, turnOf } from '#tests/battle/skills/arena';

const arena = (options: ArenaOptions) => startArena(EmSkillGroup.ArcaneMissiles, options);
const { ArcaneMissiles, SecondaryArcaneMissile, UnreinforcedArcaneMissiles, ShadowStorm } = EmBulletType;

it('fans the first six missiles of a volley', async () => {
  const { fight, batches } = await arena({ monsters: [{ x: 200, y: 700 }] });
  // Seven more make a volley of eight. The turns alternate in steps of 6° up to the sixth missile,
  // and the last two fly straight.
  vi.spyOn(Combat.triggerSystem, 'getBulletCountAddUp').mockReturnValue(7);
  fight.run(0.2);
  const turns = batches[0].map((missile) => turnOf(missile, Combat.getShootPosition(1)));
  expect(turns).toEqual([0, 6, -6, 12, -12, 18, 0, 0]);
});

it('can aim each missile of a volley at an enemy of its own', async () => {
  const monsters = [
    { x: -300, y: 0 },
    { x: 300, y: 100 },
  ];
  const { fight, batches, monsters: aimedAt } = await arena({ cards: [206, 206], monsters });
  UIMgrCmpt.Instance.useOldArcaneMissiles = false;
  // The flag is shared by all fights in this process, so it is put back even if the test fails.
  onTestFinished(() => void (UIMgrCmpt.Instance.useOldArcaneMissiles = true));
  fight.run(0.2);
  // There are three missiles for two enemies, so the third goes back to the first enemy.
  expect(batches[0].map(({ model }) => model.target)).toEqual([...aimedAt, aimedAt[0]]);
});

it('pierces as many enemies as its cards allow', async () => {
  const { fight, monsters } = await arena({ cards: [207], monsters: [{ y: -100 }, { y: 100 }, { y: 300 }] });
  fight.run(1.1);
  expect(monsters.map((monster) => damageTo(monster) > 0)).toEqual([true, true, false]);
});

it('splits on the first six hits of a cycle, extra volleys included', async () => {
  const cards = [102, 202, 202, 206, 206];
  const { fight, skill, launched } = await arena({ cards, monsters: [{ y: -250 }] });
  const hits = vi.spyOn(skill, 'hitTheTarget');
  fight.run(1.2);
  // Three volleys of three missiles make nine hits. Only the first six split, into two each, which
  // gives 12.
  expect(hits).toHaveBeenCalledTimes(9);
  expect(launched(SecondaryArcaneMissile)).toHaveLength(6 * 2);
});

it.each([
  { cards: [102], slices: [-90, 0] },
  { cards: [102, 203], slices: [-90, -45, 0, 45] },
])('splits into the slices $slices', async ({ cards, slices }) => {
  const { fight, launched } = await arena({ cards, monsters: [{ y: 0 }] });
  fight.run(0.7);
  const turns = launched(SecondaryArcaneMissile).map(({ model }) => model.rotationTo - 90);
  // Each turn is floored to its 45° slice: -50 gives -90 and 10 gives 0. Rounding first keeps a
  // tiny error such as -0.2 out of the slice below, and adding 0 turns -0 into 0, which toEqual
  // tells apart.
  expect(turns.map((turn) => 45 * Math.floor(Math.round(turn) / 45) + 0)).toEqual(slices);
});

it.each([
  { cards: [], onward: 1, series: EmSkillSeries.AoShu },
  { cards: [104], onward: 0, series: EmSkillSeries.FireSystem },
])('with the cards $cards sends $onward missiles on from a kill', async ({ cards, onward, series }) => {
  const { fight, skill, launched, monsters } = await arena({ level: 10, cards, monsters: [{ y: 0, hp: 1 }] });
  // The cards are already taken here, so a change of series comes only once the fight runs.
  expect(skill.model.series).toBe(EmSkillSeries.AoShu);
  fight.run(1);
  expect(monsters[0].isDead()).toBe(true);
  expect(launched(UnreinforcedArcaneMissiles)).toHaveLength(onward);
  expect(skill.model.series).toBe(series);
});

it('aims anew when its target dies before the nodes arrive', async () => {
  const { fight, launched, monsters, skill } = await arena({
    pool: 'late',
    monsters: [{ y: 0 }, { y: 400 }],
  });
  skill.castOnceSkill();
  // The late pool hasn't delivered the missile yet, so the kill falls between the cast and the
  // launch.
  monsters[0].beingHit(1e9);
  fight.run(0.2);
  expect(launched(ArcaneMissiles).map(({ model }) => model.target)).toEqual([monsters[1]]);
});

it('fires each wave in its own size, spread over the enemies', async () => {
  const { fight, skill, batches, launched, monsters } = await arena({ monsters: [{ y: 500 }, { y: 700 }] });
  skill.castSkillByTriggerWave(ShadowStorm, 3);
  skill.castSkillByTriggerWave(ShadowStorm, 6, undefined, undefined, undefined, 2);
  // The wait ends at the first wave, so the targets below are those of its three missiles.
  expect(fight.until(() => launched(ShadowStorm).length)).toBeCloseTo(0.82, 1);
  expect(launched(ShadowStorm).map(({ model }) => monsters.indexOf(model.target!))).toEqual([0, 1, 1]);
  fight.run(4);
  // The skill's own volleys go on meanwhile and are filtered out. One wave of 3 and two of 6
  // remain.
  const waves = batches.filter(([{ bulletType }]) => bulletType !== ArcaneMissiles);
  expect(waves.map((wave) => wave.length)).toEqual([3, 6, 6]);
});

it('fires the missiles of a debuff three at a time', async () => {
  const { skill, batches, monsters } = await arena({ monsters: [{ y: 500 }] });
  vi.spyOn(Combat.triggerSystem, 'getBulletCountAddUp').mockReturnValue(3);
  skill.castSkillByDebuff({ x: 0, y: 0 }, monsters[0], EmBulletType.AdditionalArcaneMissiles);
  // Three extra make four missiles, so the fourth falls into a second group, 0.15 seconds later.
  expect(batches[0].map(({ model }) => model.delay)).toEqual([0, 0, 0, 0.15]);
});
