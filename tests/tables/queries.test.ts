/*
 * Checks the questions that the game asks its table objects, each over a handful of rows. `build`
 * loads just the tables that a test names and then creates all table objects anew, so getters must
 * be reached through `config` after it. Ids and cells are given as text in one place and as number
 * in another on purpose, since callers and data use both. Tests that change the region or the
 * random source set them themselves.
 */
import { afterEach, expect, it } from 'vitest';
import { seed } from '#engine/random';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import * as config from '#main/tables/initConfig';
import { ConfigManager } from '#main/tables/store/ConfigManager';
import { texts } from '#tests/tables/load';

const ids = (rows: readonly { _id: string }[]) => rows.map(({ _id }) => _id);

/** Numbers as cells: rows "1", "2", ... with one column each. */
const column = (name: string, ...cells: unknown[]) =>
  cells.map((cell, i) => ({ _id: `${i + 1}`, [name]: cell }));

/** Builds every table object from only these tables. */
function build(tables: Record<string, object[]>): void {
  // The table objects are made from the loaded data, so the loading has to come first.
  ConfigManager.Instance.loadJson(tables);
  config.initConfig();
}

afterEach(() => {
  // The region is a global setting. Tests that switch it would otherwise change what later ones
  // are sold and shown.
  BuildConfig.BuildType = EnumBuildType.CN;
});

it('every getter answers over tables that the data lacks', () => {
  // No table is present at all. Each getter has to answer with its own kind of nothing, be it an
  // empty list, zeros, undefined or, for the highest raid level, "1".
  build({});
  expect(config.goldShopConfigs.GetAll(0)).toEqual([]);
  expect(config.gemConfig.GetValue('1', 2)).toEqual({ X: 0, Y: 0 });
  expect(config.equipBreakConfig.GetAddByType(9, 1)).toEqual({ attr: null, value: 0 });
  expect(config.teamRaidLevelsConfigs.getLevelMax()).toBe('1');
  expect(config.teamRaidLevelsConfigs.getItemShow(50)).toEqual([]);
  expect(config.abyssLevelsConfig.RandomMonster()).toBeUndefined();
  expect(config.foundationTypeConfig.GetFundConfig(1)).toBeUndefined();
  expect(config.limitRankingTypeConfig.getBuff(1)).toEqual([]);
});

it('a build sells the diamond packages of its region', () => {
  const packages = [
    { _id: '1', activity: 0, channel: 1 },
    { _id: '2', activity: 0, channel: 2 },
    { _id: '3', activity: '0', channel: '0' },
    { _id: '4', activity: 5 },
  ];
  build({ GoldShop: packages });
  // Channel 1 belongs to this region, 2 to the one set below, and 0 to both. The third row has its
  // cells as text and is found all the same.
  expect(ids(config.goldShopConfigs.GetAll(0))).toEqual(['1', '3']);
  // Package 4 has the activity asked for but no channel, and isn't sold.
  expect(config.goldShopConfigs.GetAll(5)).toEqual([]);
  BuildConfig.BuildType = EnumBuildType.TW;
  expect(ids(config.goldShopConfigs.GetAll(0))).toEqual(['2', '3']);
  // With the channel gone from every row, the region no longer matters and all packages of the
  // activity are sold.
  build({ GoldShop: packages.map(({ _id, activity }) => ({ _id, activity })) });
  expect(ids(config.goldShopConfigs.GetAll(0))).toEqual(['1', '2', '3']);
});

it('prices are shown in the currency of the region', () => {
  build({ DailyGift: [{ _id: '1', amountInYuan: '6', amountInCents: '99' }] });
  expect(config.dailyGiftConfig.getAmount(1)).toBe('6');
  BuildConfig.BuildType = EnumBuildType.EN;
  // Cents are turned into a number of whole units, 99 into 0.99, whereas the yuan above come back
  // as the text in the cell.
  expect(config.dailyGiftConfig.getAmount(1)).toBe(0.99);
  expect(config.dailyGiftConfig.getAmount(2)).toBeUndefined();
});

it('gem values, slot breakthroughs and hero costs', () => {
  build({
    Gem: [{ _id: '6201', quality1: '120/35', quality2: 80, type8: 2, desc2: 'lost' }],
    EquipBreak: [10, 20].map((level) => ({
      _id: `${level}`,
      AttributesType1: `attr${level}`,
      AttributesTypeValue1: `${level}`,
    })),
    HeroUpgrade: [1, 2, 3].map((level) => ({ _id: `${level}`, itemCost: '2', coinCost: 10 * level })),
  });
  // "120/35" holds two values, a plain 80 just the first. A quality without a cell gives zeros.
  expect([1, 2, 3].map((quality) => config.gemConfig.GetValue(6201, quality))).toEqual([
    { X: 120, Y: 35 },
    { X: 80, Y: 0 },
    { X: 0, Y: 0 },
  ]);
  // Level 25 has no row, so the last breakthrough before it counts, that of 20. Level 9 comes
  // before the first one and has no attribute.
  expect(config.equipBreakConfig.GetAddByType('25', 1)).toEqual({ attr: 'attr20', value: 20 });
  expect(config.equipBreakConfig.GetAddByType(9, 1)).toEqual({ attr: null, value: 0 });
  // Reaching level 3 has cost the rows of levels 1 and 2: 2 + 2 items and 10 + 20 coins. The row
  // of level 3 itself isn't paid yet.
  expect(config.heroUpgradeConfig.getLevelReturnItemCount(3)).toEqual([4, 30]);
});

it('a card leads to its skill', () => {
  build({
    Skill: [{ _id: '101', ballisticType: 3 }],
    SkillStrengthen: [
      { _id: '201', primordialActiveSkill: ['101', '105'], unlock: 3 },
      { _id: '202', primordialActiveSkill: ['105', '101'] },
    ],
    SkillUnlock: [{ _id: '1', level: 4, unlockSkills: 115 }],
  });
  // 101 is a skill and comes back as it was given. 201 is a card and leads to the first skill in
  // its list. 999 is neither.
  expect([101, '201', '999'].map((id) => config.skillConfig.getSkillId(id))).toEqual([101, '101', undefined]);
  expect(config.skillConfig.GetBallisticType(201)).toBe(3);
  // Here a card counts for each skill it lists, at whatever place, so 202 is found by its second
  // one.
  expect(ids(config.skillStrengthenConfig.GetConfigsBySkillId('101'))).toEqual(['201', '202']);
  // Card 202 has no unlock cell and is left out.
  expect(ids(config.skillStrengthenConfig.GetUnlockBySkillId(101))).toEqual(['201']);
  expect(config.skillUnlockConfig.getConfigBySkillId('115')?.level).toBe(4);
  expect(config.skillUnlockConfig.getConfigBySkillId('101')).toBeNull();
});

it('heads are known by their number alone', () => {
  build({ PlayerHead: [{ _id: '1012' }, { _id: '2001' }] });
  // Head 1012 may be asked for as 12, without the leading thousand. An id that is already full,
  // such as 2001, is found as it is.
  expect([12, '12', 2001].map((id) => config.playerHeadConfigs.GetConfig(id)?._id)).toEqual([
    '1012',
    '1012',
    '2001',
  ]);
});

it('an achievement is about one monster on all maps, or about those it lists', () => {
  build({
    MonsterAchieve1: [
      { _id: '1', Monster: ['105'], taskID: 1 },
      { _id: '2', Monster: ['105_2', '107_1'], taskID: 2 },
      { _id: '3', Monster: ['105_3', '105_4'], taskID: 1 },
      { _id: '4', taskID: 1 },
    ],
  });
  // "105" without a map fits 105_2, and the second row lists it. The third row is about the same
  // monster on other maps and doesn't fit.
  expect(ids(config.monsterAchieve1config.GetMonsterConfigs('105_2'))).toEqual(['1', '2']);
  expect(ids(config.monsterAchieve1config.GetMonsterConfig('105_2', '1'))).toEqual(['1']);
  // Row 4 lists no monsters, and a missing monster must not match it.
  expect(config.monsterAchieve1config.GetMonsterConfig(undefined, 1)).toEqual([]);
});

it('a research reward follows the chosen skill', () => {
  build({
    SkillResearchSelectReward: [{ _id: '1', alternativeIcon: 'any', reward: [{ skill: '101', id: 'a' }] }],
  });
  const replace = (skill: number, row?: number) =>
    config.skillResearchSelectRewardConfig.GetReplace(skill, { id: 'box', count: 3, replace: row });
  // Skill 101 has a reward of its own in the row. For 105 there is none, so the alternative icon
  // takes the place of the id. The count is kept in both cases.
  expect([replace(101, 1), replace(105, 1)]).toEqual([
    { id: 'a', count: 3 },
    { id: 'any', count: 3 },
  ]);
  // Without a row to replace from, or with one that doesn't exist, the reward stays what it was.
  expect([replace(101), replace(101, 9)].map(({ id }) => id)).toEqual(['box', 'box']);
});

it('the abyss never draws a monster twice', () => {
  seed(3);
  build({
    AbyssLevels: [1, 2, 3].map((id) => ({
      _id: `${id}`,
      monster1: 1,
      monster2: '1',
      monster3: id === 3 ? 1 : 0,
    })),
  });
  for (let i = 0; i < 50; i++) {
    const drawn = config.abyssLevelsConfig.RandomMonster()!;
    // Only monster 3 has a weight for the third slot, so nothing with a weight is left there once
    // an earlier slot has taken it. The test therefore asks for no repeats, not for three
    // monsters.
    expect(new Set(drawn).size).toBe(drawn.length);
  }
});

it('team raids open with the campaign and pay by cleared waves', () => {
  build({
    TeamRaidLevels: [5, 10, 20, 30, 40].map((unlock, i) => ({
      _id: `${i + 1}`,
      unlock,
      rewardTwoItem: [{ id: `show${i + 1}`, count: 9 }],
      rewardBase: [{ id: 'coin', type: 0, count: 100 }],
      rewardPer: [
        { id: 'coin', count: 10 },
        { id: 'gem', count: 2 },
      ],
      rewardOne: [{ id: 'one', count: 1 }],
      rewardThree: [{ id: 'gem', count: 5 }],
      rewardFiveCount: '',
    })),
  });
  const raids = config.teamRaidLevelsConfigs;
  // 25 lies between the unlocks 20 and 30, so raid 3 is the latest open one. Before the first
  // unlock there is none.
  expect([raids.GetConfigUnlock(25), raids.GetConfigUnlock(3), raids.getLevelMax()]).toEqual([
    '3',
    null,
    '5',
  ]);
  // Two fixed items follow the ones that the row shows. This getter takes the campaign progress,
  // `getItemShow2` the raid level.
  expect(raids.getItemShow(25).map(({ id }) => id)).toEqual(['show3', '10001', '10002']);
  expect(raids.getItemShow2(2)[0]?.id).toBe('show2');
  const reward = (waves: number) =>
    Object.fromEntries(raids.getAllReward(1, waves).map(({ id, num }) => [id, num]));
  // One wave pays the base alone, without anything from `rewardPer`.
  expect(reward(1)).toEqual({ coin: 100 });
  // Four waves pay 100 + 4 × 10 coins, 4 × 2 + 5 gems and the single `one`. Entries with the same
  // id are added up, or the later gems would hide the earlier ones in this object.
  expect(reward(4)).toEqual({ coin: 140, gem: 13, one: 1 });
  // Six waves bring item 50000 as well, and one of it although its count cell is empty.
  expect(reward(6)).toMatchObject({ coin: 160, 50000: 1 });
});

it('raid waves draw their monsters by weight', () => {
  seed(5);
  const monster = [
    { id: 101, weight: 1 },
    { id: 102, weight: 3 },
  ];
  build({
    TeamRaidWaves: [1, 2, 10].map((wave) => ({ _id: `1_${wave}`, level: '1', wave: `${wave}`, monster })),
  });
  const waves = config.teamRaidWavesConfigs;
  // The highest wave of level 1 is 10 by number; as text, "2" would come out on top. Level 7 has
  // no rows and gives 1.
  expect([0, 1, 7].map((level) => waves.getWaves(level))).toEqual([2, 10, 1]);
  const drawn = Array.from({ length: 4000 }, () => waves.getOneMonsterId('1_2'));
  // Monster 101 has 1 part of 4, so about 1000 of 4000 draws. The comparison allows anything
  // within 0.5 of 1, that is roughly 500 to 1500.
  expect(drawn.filter((id) => id === 101).length / 1000).toBeCloseTo(1, 0);
  expect(waves.getOneMonsterId('9_9')).toBe(0);
});

it('shops leave out what is sold elsewhere and mark what is ordered', () => {
  build({
    Shop: [
      { _id: '3001', type: 3 },
      { _id: '3003', type: '3' },
    ],
    ShopNew: [
      { _id: '1', shopType: 4, templateId: -1 },
      { _id: '2', shopType: 4, templateId: 8 },
      { _id: '3', shopType: 9, templateId: '7' },
    ],
    CustomActivityShop: column('activityType', '1', 2),
    boxprice: [{ _id: 'b70001' }, { _id: 'b1' }],
  });
  expect(ids(config.shopConfig.GetTypeArrConfig(3))).toEqual(['3003']);
  // Row 1 fits by its shop type, since template -1 goes with any. Row 3 has another shop type but
  // the template asked for. Row 2 has the right type and the wrong template.
  expect(ids(config.shopNewConfig.GetTypeArrConfigWithId('4', 7))).toEqual(['1', '3']);
  expect(ids(config.boxPriceConfig.GetArrConfig())).toEqual(['b1']);
  // Called for what it leaves behind: the rows of the activity asked for get their type set. Row 2
  // belongs to another activity and stays unmarked.
  config.customActivityShopConfig.GetConfigsByActivityType(1);
  expect([1, 2].map((id) => config.customActivityShopConfig.GetConfig(id)?.type)).toEqual([14, undefined]);
});

it('pass levels, funds and their tracks', () => {
  build({
    BattlePass: [0, 100, 300].map((mjExp, i) => ({
      _id: `${i + 1}`,
      mjExp,
      msRewards1: [{ count: 10 * i }],
    })),
    FoundationType: [{ _id: '1', type: 'MageFoundation2', cost1: 'm1', cost2: 'm2' }],
    MageFoundation2: [{ _id: '5', level: 12 }],
  });
  const levelAt = (exp: number) => config.battlePassConfig.GetConfigByExp(exp)?._id;
  // A level begins at its `mjExp`: 299 is still level 2, and anything beyond the last row stays at
  // level 3. Below 0 there is no level.
  expect([-1, 0, 299, 9999].map(levelAt)).toEqual([undefined, '1', '2', '3']);
  // The 3 is a level, not experience: the rewards of levels 1 to 3 add up to 0 + 10 + 20. The
  // second kind has no column here and counts as 0.
  expect([1, 2].map((kind) => config.battlePassConfig.GetRewardCountByExp(3, kind))).toEqual([30, 0]);
  // The type cell names the table in which the levels of the fund are found.
  expect(config.foundationTypeConfig.GetFundConfig(1)?.GetConfig(5)?.level).toBe(12);
  // Track 0 costs nothing and gives "-1", tracks 1 and 2 have their cost columns, and there is no
  // third.
  expect([0, 1, 2, 3].map((track) => config.foundationTypeConfig.GetCostId(1, track))).toEqual([
    '-1',
    'm1',
    'm2',
    undefined,
  ]);
});

it('marks on the tasks of a day stay', () => {
  build({ SevenDaysTask: column('taskDay', 3, '3', undefined) });
  const tasks = config.sevenDaysTaskConfig.GetDaysArrConfig('3');
  // The getter must hand out the rows themselves. Were they copies, this mark would be lost at the
  // next call.
  tasks[0].isFinish = true;
  expect(ids(tasks)).toEqual(['1', '2']);
  expect(config.sevenDaysTaskConfig.GetDaysArrConfig(3)[0].isFinish).toBe(true);
});

it('ranking rewards without a rank type belong to every one', () => {
  build({
    LimitRankingSingleReward: ['1', 2, '', 0, undefined].map((rankingType, i) => ({
      _id: `${i + 1}`,
      type: 'LRT2',
      rankingType,
    })),
    TimeLimitedRank: [
      { _id: '11', templateId: 501001, activity_ranktype: 1 },
      { _id: '12', templateId: 501001, activity_ranktype: '2' },
      { _id: '13', templateId: 502001, activity_ranktype: 1 },
    ],
  });
  const rewards = config.limitRankingSingleRewardConfig;
  // An empty cell, 0 and a missing one all mean every ranking, so only the row for ranking 2 drops
  // out.
  expect(ids(rewards.GetRankTypeOrRankingTypeConfig('LRT2', 1))).toEqual(['1', '3', '4', '5']);
  const ranks = config.timeLimitedRankConfig;
  // One template has two ranks: type 1 is found by the first getter, type 2 by the one for the
  // server. A template without type 2 gives null there.
  expect([ranks.getRankId('501001'), ranks.getServerRankId(501001)]).toEqual(['11', '12']);
  expect([ranks.getRankId(502001), ranks.getServerRankId(502001)]).toEqual(['13', null]);
  expect(ids(ranks.GetStencilArrConfig(501001))).toEqual(['11']);
});

it('a rule is not mixed up with one whose name goes on', () => {
  build({ Rule: ['AbyssRule1_1', 'AbyssRule10_1', 'AbyssRule1_2'].map((_id) => ({ _id })) });
  // "AbyssRule10_1" also begins with "AbyssRule1", so comparing the beginning alone would let it
  // in.
  expect(ids(config.ruleConfigs.GetAllRule('AbyssRule1'))).toEqual(['AbyssRule1_1', 'AbyssRule1_2']);
});

it('later story tables replace the lines of earlier ones', () => {
  texts({ 'LevelDialog:context:1': '旧', 'EventDialog:context:1': '新', 'CommonDialog:context:7': '你好' });
  build({
    EventDialog: [{ _id: '1', img: 'Null', voice: '' }],
    LevelDialog: [{ _id: '1', img: 'a' }],
    CommonDialog: [{ _id: '7', type: 2 }],
  });
  expect(config.dialogConfigs.GetConfig(1)).toMatchObject({ context: '新', img: null, voice: null, type: 0 });
  // A missing image cell gives an empty text, not null.
  expect(config.dialogConfigs.GetConfig(7)).toMatchObject({ context: '你好', img: '', type: 2 });
});
