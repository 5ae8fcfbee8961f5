/*
 * Plays whole battles with a single source at work and compares their figures with those of the
 * same scene without it. A scene sets up the fight and names the figures to read, and `only` edits
 * the player's record for it. Several tests borrow a gem's scene and override its roll or its
 * figures. The battle under way is reached through the global Combat, so runs are awaited one
 * after the other.
 */
import { describe, expect, it, vi } from 'vitest';
import { lastSkillLevel } from '#bundles/excel/balance';
import { gems } from '#bundles/excel/things/gems';
import { Combat } from '#game/battle/Combat';
import type { CSkillModel } from '#game/skills/CSkillModel';
import { EmBulletType, EmSkillCard, EmSkillGroup, EmSkillSeries } from '#game/skills/SkillConst';
import { gemText, jointValues } from '#main/player/equipment/attributeDisplay';
import { ExcelGems } from '#main/tables/equipment/ExcelGems';
import { TypeValue } from '#main/tables/triggers/TypeValue';
import { inlay } from '#server/player/gems';
import type { PlayerState } from '#server/player/PlayerState';
import { damageTo } from '#tests/battle/skills/arena';
import { testSources } from '#tests/battle/triggers/everySource';
import { gemScenes } from '#tests/battle/triggers/gemScenes';
import { damage, duel } from '#tests/battle/triggers/scenes';
import { only } from '#tests/battle/triggers/sources';
import { type Played, play, type Scene } from '#tests/battle/triggers/trial';

testSources(gemScenes, (name) => name.startsWith('gem'));

it('sees no effect in sources that only roll dice, or whose condition is not met', async () => {
  const idle = [
    'gem 6002',
    'gem 6258',
    'gem 6017',
    'gem 6057',
    'rune FW1006',
    'stat line 2',
    'wall skin wallskin1',
  ];
  const baseline = await play(duel(), only());
  // If nothing were hurt, all the comparisons below would pass without meaning.
  expect(baseline.damage).toBeGreaterThan(0);
  for (const name of idle) expect(await play(duel(), only(name)), name).toEqual(baseline);
});

it('a skill that a card has turned to fire answers to fire gems, and no longer to arcane ones', async () => {
  const turned: Scene = {
    ...duel(),
    // The steps depend on their order: the missiles must have struck before the card is taken, and
    // the target is healed once the series has changed, so that earlier damage does not carry
    // over.
    prepare({ fight, caster, monsters: [target] }) {
      const missiles = caster.getSkillById(EmSkillGroup.ArcaneMissiles)!.model;
      fight.until(() => damageTo(target));
      fight.take(EmSkillCard.Card104);
      fight.until(() => missiles.series === EmSkillSeries.FireSystem);
      target.model.restoreHP(target.model.maxHP);
    },
  };
  const plain = await play(turned, only());
  expect(await play(turned, only('gem 6005'))).toEqual(plain);
  expect((await play(turned, only('gem 6002'))).damage).toBeGreaterThan(plain.damage);
});

it('a gem that exposes monsters adds to the exposure that its skill has learned', async () => {
  const ball = EmSkillGroup.SphericalLightning;
  const masterOf =
    (...names: string[]) =>
    (player: PlayerState) => {
      only(...names)(player);
      // Both runs get the last level, so the exposure that the skill has learned is in the
      // baseline too and the gain comes from the gem.
      player.character.skills.list[ball].level = lastSkillLevel;
    };
  const strikes = { ...duel(ball), seconds: 8 };
  const plain = await play(strikes, masterOf());
  expect((await play(strikes, masterOf('gem 6285'))).damage).toBeGreaterThan(plain.damage);
});

describe('tells the figure that the battle uses', () => {
  const { ArcaneMissiles, ElectromagneticNetwork: NET, SphericalLightning: BALL } = EmSkillGroup;
  const speed = (model: CSkillModel) => model.getMoveSpeed();
  const size = (model: CSkillModel) => model.getDamageRangeRadius(EmBulletType.FrostNova);
  const reach = (model: CSkillModel) => model.getAttackRange();

  it.each([
    [6015, 'X', ArcaneMissiles, speed],
    [1013, 'X', NET, size],
    [10112, 'X', NET, size],
    [6097, 'X', NET, reach],
    [1014, 'X', BALL, size],
    [6086, 'Y', EmSkillGroup.FrostNova, size],
    [1008, 'X', EmSkillGroup.Grenade, reach],
  ] as const)('gem %i, {%s}', async (id, place, skill, read) => {
    const { values } = gems.find((gem) => gem.id === id)!;
    const figures = values.at(-1)!.split('/').map(Number);
    // The figures are read back out of the text that the player sees, so an error in the wording's
    // numbers shows as well.
    const [x, y] = gemText(String(id), '{X} {Y}', figures).split(' ').map(Number);
    const scene: Scene = {
      skills: [skill],
      more: { figure: ({ caster }) => read(caster.getSkillById(skill)!.model) },
    };
    const [plain, raised] = [await play(scene, only()), await play(scene, only(`gem ${id}`))];
    // The ratio is turned into a percentage: 120 against 100 gives 20. The text may differ from it
    // by less than half a percent.
    expect(100 * (raised.figure / plain.figure - 1)).toBeCloseTo(place === 'X' ? x : y, 0);
  });
});

/**
 * Figures of the last entry in the gem's list; an entry such as "30/5" becomes 30 and 5.
 */
const best = (id: number) =>
  gems
    .find((gem) => gem.id === id)!
    .values.at(-1)!
    .split('/')
    .map(Number);

it.each([6026, 6261, 6279, 6280])('a draw that equals the chance of gem %i loses', async (id) => {
  // Chances count in thousandths. For a chance of 300 the draw is 300.5, which is 300 when rounded
  // down; the half keeps a rounding error from making it 299, which would win.
  const scene = { ...gemScenes.get(`gem ${id}`)!, roll: (best(id)[0] + 0.5) / 1000 };
  expect(await play(scene, only(`gem ${id}`))).toEqual(await play(scene, only()));
});

/**
 * Takes the seconds from the pair that is returned. The immunity is granted once in a battle, so a
 * second reading would give 0.
 */
const immunity = () => Combat.triggerSystem.defensiveWallHPChange(10)[1];
const criticalOdds = ({ monsters }: Played) => Combat.triggerSystem.checkCriticalStrike(monsters[0]);

it.each<[number, Scene['more']?]>([
  [6050, { immunity }],
  [6055],
  [6070],
  [6085],
  [6236],
  [6243],
  [6259],
  [6271, { criticalOdds }],
  [6278],
  [6281],
])('the overview tells what two copies of gem %i do together', async (id, more) => {
  // Without figures of its own a case keeps those of the gem's scene; spreading `undefined` adds
  // nothing.
  const scene = { ...gemScenes.get(`gem ${id}`)!, ...(more && { more }) };
  const two = (player: PlayerState) => {
    only(`gem ${id}`)(player);
    const worn = Object.values(player.gems).find(({ planList }) => Object.keys(planList).length)!;
    inlay(player, worn, 1, 2);
  };
  // The counterpart of `two`: one gem, whose table row is made to return the joint values that the
  // overview shows. Both battles agree only if the overview combines the copies as the triggers
  // do.
  const asTold = (player: PlayerState) => {
    only(`gem ${id}`)(player);
    const sums = best(id).map((value) => 2 * value);
    const told = jointValues(String(id), sums, 2).map(
      (value, i) => [i + 1, new TypeValue(1, value)] as const,
    );
    const row = ExcelGems.Inst.getGemstonesDataById(String(id))!;
    vi.spyOn(row, 'getQualityValue').mockReturnValue(new Map(told));
  };
  // The run with two copies must come first. The second run replaces the row's values, and the
  // copies would read those too.
  const [done, promised] = [await play(scene, two), await play(scene, asTold)];
  for (const name in done) expect(done[name], name).toBeCloseTo(promised[name], 1);
});

it.each([6021, 6072, 6243, 6261, 6276, 6277, 6278, 6281])(
  'the damage statistics have all that gem %i adds',
  async (id) => {
    // Adds up the totals of all skills in the statistics, to be set against the damage that the
    // monsters took.
    const counted = () => {
      const figures = [...Combat.model.combatData.skillDamage.values()];
      return figures.reduce((sum, { total }) => sum + total, 0);
    };
    const scene = { ...gemScenes.get(`gem ${id}`)!, more: { damage, counted }, less: {} };
    const { damage: dealt, counted: shown } = await play(scene, only(`gem ${id}`));
    // A hit missing from the statistics pulls the ratio below 1, and one counted twice lifts it
    // above. Half a percent is tolerated.
    expect(shown / dealt).toBeCloseTo(1, 2);
  },
);
