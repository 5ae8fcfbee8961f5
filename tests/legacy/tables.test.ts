/*
 * Feeds small JSON documents to the configuration tables and checks the typed rows they build,
 * including defaults, gaps, duplicates and broken input. The tables are singletons that outlive a
 * test, so tests that share a table depend on distinct ids or on comparing counts. Errors that a
 * table logs are announced with expectError before the call that causes them. The last tests cover
 * the factories, which pick a table by name, and the separate store of the game bundle.
 */
import { expect, it } from 'vitest';
import { JsonAsset } from '#engine/assets';
import { seed } from '#engine/random';
import { ConfigManager } from '#game/legacy/copies/ConfigManager';
import { ConfigsBase } from '#game/legacy/copies/ConfigsBase';
import { ExcelFactory as GameExcelFactory } from '#game/legacy/copies/ExcelFactory';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ExcelAds } from '#main/legacy/template/tables/ExcelAds';
import { ExcelBullets } from '#main/legacy/template/tables/ExcelBullet';
import { ExcelCityWall } from '#main/legacy/template/tables/ExcelCityWall';
import { ExcelDefaultConfig } from '#main/legacy/template/tables/ExcelDefaultConfig';
import { ExcelExchangeItems } from '#main/legacy/template/tables/ExcelExchangeItem';
import { ExcelFactory } from '#main/legacy/template/tables/ExcelFactory';
import { ExcelLevels } from '#main/legacy/template/tables/ExcelLevel';
import { ExcelLevelStarAwards } from '#main/legacy/template/tables/ExcelLevelStarAward';
import { ExcelLevelWaves } from '#main/legacy/template/tables/ExcelLevelWave';
import { ExcelMonsters } from '#main/legacy/template/tables/ExcelMonster';
import { ExcelOriginalSkills } from '#main/legacy/template/tables/ExcelOriginalSkills';
import { ExcelSkillCards } from '#main/legacy/template/tables/ExcelSkillCard';
import { ExcelSkillDebuffs } from '#main/legacy/template/tables/ExcelSkillDebuffs';
import { ExcelSkillResearch } from '#main/legacy/template/tables/ExcelSkillResearch';
import { ExcelSkills } from '#main/legacy/template/tables/ExcelSkills';
import { ExcelSkillUnlocks } from '#main/legacy/template/tables/ExcelSkillUnlocks';
import { ExcelSkillUpgradeEffects } from '#main/legacy/template/tables/ExcelSkillUpgradeEffects';
import { ExcelUserExp } from '#main/legacy/template/tables/ExcelUserExp';
import { ExcelEquipment } from '#main/tables/equipment/ExcelEquipment';
import { ExcelEquipments } from '#main/tables/older/ExcelEquipments';
import { ExcelGemstones } from '#main/tables/older/ExcelGemstones';
import { ConfigManager as GameConfigManager } from '#main/tables/store/ConfigManager';
import { expectError } from '#tests/log';

/** A document whose rows lie at a path such as "bullets/index". */
function file(path: string, rows: unknown, name = 'test'): JsonAsset {
  // Works from the innermost element outwards, so "bullets/index" becomes an object "bullets" that
  // holds "index", which holds the rows. The asset name matters only to the factory.
  const json = path.split('/').reduceRight<unknown>((inner, element) => ({ [element]: inner }), rows);
  return Object.assign(new JsonAsset('excel', name), { json });
}

it('a level skips missing monsters and incomplete items', () => {
  const document = file('level_list/chapter/level_id', [
    {
      level_id: '3',
      level_name: 'Ford',
      monster1: '5',
      monster3: '7',
      boss1: '',
      ...{ item_id1: '10', item_type1: '1', item_num1: '4', item_id2: '11', item_type2: '1' },
      ...{ item_id3: '12', item_type3: '2', item_num3: '6' },
    },
  ]);
  ExcelLevels.Inst.init(document);
  // The absent monster2 is passed over, whereas the empty boss1 is present and becomes 0. Item 2
  // lacks its number and is dropped, but reading goes on with item 3. The two missing ratios have
  // different defaults, 0 and 1.
  expect(ExcelLevels.Inst.getLevelDataById(3)).toMatchObject({
    name: 'Ford',
    monsters: [5, 7],
    bosses: [0],
    items: [
      { id: '10', type: 1, num: 4 },
      { id: '12', type: 2, num: 6 },
    ],
    hp_ratio: 0,
    hp_ratio2: 1,
    music: '',
  });
  expectError('重复的技能Id: 3', 1);
  ExcelLevels.Inst.init(document);
  // Loading the same document again reports the duplicate but still appends it, so the list holds
  // the level twice.
  expect(ExcelLevels.Inst.getAllLevelList()).toHaveLength(2);
});

it('the items of a star end at the first gap', () => {
  const items = { star1_id1: '1', star1_type1: '1', star1_num1: '2', star1_id2: '1', star1_num2: '2' };
  const last = { star1_id3: '1', star1_type3: '1', star1_num3: '2' };
  // A single row may come as a plain object instead of an array.
  ExcelLevelStarAwards.Inst.init(file('root/item', { level_id: '1', ...items, ...last }));
  // Item 2 has no type, which ends the list, so the complete item 3 is never reached. Levels, by
  // contrast, read on after such a gap.
  expect(ExcelLevelStarAwards.Inst.getDataById(1)).toMatchObject({ star1: [{ id: '1', num: 2 }], star2: [] });
});

it('a wave draws its monsters by weight', () => {
  const monsters = { monster_id_1: '61', monster_id_2: '62', monster_id_3: '63' };
  const weights = { monster_id_1_weight: '1', monster_id_2_weight: '0', monster_id_3_weight: '2' };
  const wave = [
    { wave: '1', value: '5', ...monsters, ...weights },
    { wave: '1', value: '6', ...monsters },
  ];
  ExcelLevelWaves.Inst.init(file('level_waves/level', [{ level_id: '8', wave }]));
  const first = ExcelLevelWaves.Inst.getWavesByLevelId(8, 1)!;
  // Both rows carry wave number 1; the lookup returns the first of them, while the total counts
  // both.
  expect([first.value, ExcelLevelWaves.Inst.getTotalWavesInLevel(8)]).toEqual([5, 2]);
  // A fixed seed makes the draws repeatable, so the share checked below can't fail by chance.
  seed(3);
  const drawn = Array.from({ length: 300 }, () => first.getOneMonsterId());
  expect(new Set(drawn)).toEqual(new Set([61, 63]));
  // Weights 1, 0 and 2 give 63 a share of 2/3 and never draw 62. One digit of precision allows a
  // deviation of just under 0.05.
  expect(drawn.filter((id) => id === 63).length / 300).toBeCloseTo(2 / 3, 1);
  expect(ExcelLevelWaves.Inst.getTotalWavesInLevel(9)).toBe(0);
});

it('of two monsters with one id the later counts', () => {
  expectError('重复的技能Id: 4', 1);
  const rows = [
    { id: '4', name: 'Rat', scale: '1.5' },
    { id: '4', name: 'Bat', scale: '0.5' },
  ];
  ExcelMonsters.Inst.init(file('monster_list/monster', rows));
  expect(ExcelMonsters.Inst.getMonsterById(4)).toMatchObject({ name: 'Bat', scale: 0.5 });
});

it('each document replaces the whole wall', () => {
  // Only the levels vary between documents; the skill and the wall type are the same in each.
  const wall = (level: object[]) => {
    const cost = { cons_type: '1', cons_id: '2', cons_num: '30' };
    const skill_level = [{ level: '2', skill_id: '7', valid_wall_types: '1|3', ...cost }];
    const skill = [{ skill_index: '1', desc: 'Spikes', skill_level }];
    const wall_type = { index: [{ type: '3', need_wall_level: '5' }] };
    return file('city_wall', { wall_level: { level }, wall_skill: { skill }, wall_type });
  };
  const table = ExcelCityWall.Inst;
  table.init(wall([{ level: '9' }]));
  table.init(
    wall([
      { level: '1', skill_index: '' },
      { level: '2', skill_index: '0', cons_num: '5' },
    ]),
  );
  // Level 9 of the first document is gone: init starts from an empty map instead of merging.
  expect([...table.getWallLevelExcelDataMap().keys()]).toEqual([1, 2]);
  // An empty index means that nothing is unlocked. It must not turn into 0, which is a valid
  // index, as level 2 shows.
  expect(table.getWallLevelExcelDataByWallType(1)!.unLockSkillIndex).toBeUndefined();
  expect(table.getWallLevelExcelDataByWallType(2)).toMatchObject({ unLockSkillIndex: 0, value: 5 });
  // The wall types are split at the bar but stay strings, unlike the ids and numbers around them.
  expect(table.getWallSkillExcelDataMapBySKillIndex(1)!.wallSkillDataMap.get(2)).toMatchObject({
    skillID: 7,
    validWallTypes: ['1', '3'],
    value: 30,
  });
  expect(table.getWallTypeExcelDataMapByWallType(3)!.needWallLevel).toBe(5);
});

it('groups the levels of a skill', () => {
  expectError('技能id不能为空或0!', 1);
  const rows = [
    { skill_id: '101000', cons_id1: '5', cons_num1: '2.5' },
    { skill_id: '101001', unlock_skills: '7' },
    { skill_id: '101002', unlock_skills: '9' },
    { skill_id: '105000' },
    {},
  ];
  const table = ExcelSkills.Inst;
  table.init(file('skill/index', rows));
  // The last three digits of an id are the level and the rest is the group, so 101002 is level 2
  // of group 101. A group with only its base level has maximum 0, and an unknown one has none.
  expect([101, 105, 110].map((group) => table.getSkillMaxLevel(group))).toEqual([2, 0, undefined]);
  // Effects pile up from the lower levels: level 1 has 7, level 2 adds 9. Asking for level 5,
  // beyond the maximum, returns all of them.
  expect([1, 5].map((level) => table.getUpgradeEffectIds(101, level))).toEqual([[7], [7, 9]]);
  expect(table.getSkillExcelDataById(101000)!.condition1).toMatchObject({ id: 5, type: 0, num1: 2.5 });
  // The row without an id is reported but kept, which makes five.
  expect([table.getAllSkills().length, table.getAllSkillsMap().size]).toEqual([5, 5]);
});

// A lone bar splits into two empty parts, so the first percentage is 0 and the third debuff,
// having no part, falls back to 1000. An empty text counts as no list at all, and both get 1000.
it.each([
  ['|', [0, 1000]],
  ['', [1000, 1000]],
])('a card pairs the parts of its debuffs, with the percentages "%s"', (percentage, percentages) => {
  // Gives the two cases ids 21 and 20, so neither meets the other's card in the shared table.
  const id = 20 + percentage.length;
  const lists = { debuff_id: '301|0|302', range: '5', percentage, pre_skill: '101||105' };
  ExcelSkillCards.Inst.init(file('skill_strengthen/strengthen', { id, ...lists, attr2: '10001|1|3' }));
  const card = ExcelSkillCards.Inst.getSkillCardInfoById(id)!;
  // The debuff with id 0 is dropped, but 302 keeps its third position when its range and
  // percentage are looked up. The range has one part, so 302 gets 0.
  expect(card.debuffs.map((debuff) => debuff.id)).toEqual([301, 302]);
  expect(card.debuffs.map((debuff) => debuff.range)).toEqual([5, 0]);
  expect(card.debuffs.map((debuff) => debuff.percentage)).toEqual(percentages);
  // Here the empty middle part stays as 0, unlike the debuff with id 0.
  expect(card).toMatchObject({ pre_skill: [101, 0, 105], effective_skills: [], attr2: { num: 3 } });
});

it('an added card replaces the one with its id', () => {
  const table = ExcelSkillCards.Inst;
  table.init(file('skill_strengthen/strengthen', { id: '40' }));
  // The card is a copy, so the new name doesn't alter the stored one before addCard runs.
  const [before, card] = [table.getAllCards().length, { ...table.getSkillCardInfoById(40)!, name: 'New' }];
  table.addCard(card);
  // The list grows by one and still holds the old card; only the lookup by id is replaced. Ids are
  // therefore listed once.
  expect([table.getAllCards().length, table.getSkillCardInfoById(40)]).toEqual([before + 1, card]);
  expect(table.getAllCardIds().filter((id) => id === 40)).toHaveLength(1);
});

// Each case names the path, the table, a row, a lookup and the fields expected. The lookup is a
// function because it runs twice, before and after loading.
it.each<[string, { init(asset: JsonAsset): void }, object, () => unknown, unknown]>([
  ['user_exp/exp', ExcelUserExp.Inst, { level: 2 }, () => ExcelUserExp.Inst.getExpById(2), { exp_value: 0 }],
  ['root/index', ExcelAds.Inst, { ad_id: 2, cd: 9 }, () => ExcelAds.Inst.getAdsById(2), { cdTime: 9 }],
  [
    'bullets/index',
    ExcelBullets.Inst,
    { bullet_id: 2, bundle: 'ui' },
    () => ExcelBullets.Inst.getBulletById(2),
    { bundleName: 'ui' },
  ],
  [
    'items/item',
    ExcelExchangeItems.Inst,
    { id: 2, hongdian: 1 },
    () => ExcelExchangeItems.Inst.getExchangeItemById(2),
    { redPoint: 1 },
  ],
  [
    'skill_debuff/index',
    ExcelSkillDebuffs.Inst,
    { debuff_index: 2 },
    () => ExcelSkillDebuffs.Inst.getDebuffExcelDataById(2),
    { inheritance_damage: 0, base_damage: 1 },
  ],
  [
    'skills/index',
    ExcelOriginalSkills.Inst,
    { id: 2, name: 'Hail' },
    () => ExcelOriginalSkills.Inst.getDataById(2),
    { skillName: 'Hail' },
  ],
  [
    'skill_upgrade/index',
    ExcelSkillUpgradeEffects.Inst,
    { id: 2, skill: 4, max_hp_ratio: '0.5' },
    () => ExcelSkillUpgradeEffects.Inst.getSkillUpgradeEffectDataMap(2),
    { skill1: 4, lifePercentage: 0.5 },
  ],
  [
    'skill_unlock/index',
    ExcelSkillUnlocks.Inst,
    { skill_index: 2, unlockLevel: 6, attr: '1|8', debuff_id: '3', debuff_amplitude: '4' },
    () => ExcelSkillUnlocks.Inst.getUnlockSkillByLevel(6),
    { attr: ['1', '8'], debuffs: [{ id: 3, traction: 4, percentage: 0 }] },
  ],
  [
    'config_list',
    ExcelDefaultConfig.Inst,
    { default: { jewel_rework_num2: '30' } },
    () => ExcelDefaultConfig.Inst.getDefault(),
    { jewel_rework_num2: 30 },
  ],
])('reads "%s"', (path, table, row, look, expected) => {
  // This holds only while no earlier test has loaded the same table with that key.
  expect(look()).toBeUndefined();
  table.init(file(path, row));
  expect(look()).toMatchObject(expected as object);
});

it('research has a cost for each level', () => {
  ExcelSkillResearch.Inst.init(file('skill_research/levels/index', [{ level: '1', cons_num: '50' }]));
  // The lookup returns the bare cost, not a row.
  expect([1, 2].map((level) => ExcelSkillResearch.Inst.getExchangeItemById(level))).toEqual([50, undefined]);
});

it('the factory hands each file to its table', () => {
  const factory = ExcelFactory.Inst;
  // The asset's name, 'jewel', selects the gemstone table; the path only says where its rows lie.
  factory.excelConfigFactory(file('items/item', [{ id: '1', grade: '5' }], 'jewel'));
  expect(ExcelGemstones.Inst.getGemstoneDataByID(1)).toMatchObject({ quality: 5 });

  const index = { index: '2', add_attr_num_1: '9', consume_item_id_1: '4', consume_item_type_1: '1' };
  const equipment = [{ tag: '6', index }];
  factory.excelConfigFactory(file('hero_equipment_config/equipment', equipment, 'hero_equipment'));
  // The second currency wasn't sent, yet it exists with an empty id and type 0, so callers needn't
  // check for it.
  expect(ExcelEquipments.Inst.getEquipmentsByTagAndLevel(6, 2)).toMatchObject({
    attrValue: 9,
    currency1: { id: '4', type: 1 },
    currency2: { id: '', type: 0 },
  });
  expect(ExcelEquipments.Inst.getEquipmentDataList(1)).toHaveLength(1);

  // A document named 'trigger' is passed over in silence, whereas the unknown 'guide' below is
  // logged. A known name with the wrong path is logged too, with the path that was looked for.
  factory.excelConfigFactory(file('any', [], 'trigger'));
  expectError('未解析的配置表: guide!', 1);
  factory.excelConfigFactory(file('any', [], 'guide'));
  expectError('"level" has no "level_list/chapter/level_id"', 1);
  factory.excelConfigFactory(file('any', [], 'level'));
});

it('the game bundle has a store and a factory of its own', () => {
  // A table class supplies its name and the columns to translate. Together with the row's id they
  // form the translation key, here Goods:name:7.
  class Goods extends ConfigsBase {
    override getConfigTableName(): string {
      return 'Goods';
    }

    override getTranslateTableName(): string[] {
      return ['name'];
    }
  }
  class Item {
    _id = '';
    /**
     * This default survives only if loading doesn't write null over it.
     */
    size = 3;
  }
  // Before anything is loaded, the table is empty rather than an error.
  expect(new Goods().Count).toBe(0);
  const translate = [{ id: 'Goods:name:7', cn: '灯' }];
  TranslateConfigs.Init({ translate });
  ConfigManager.Instance.loadJson({
    translate,
    version: 1,
    Goods: [{ _id: '7', androidId: '', size: null }],
  });
  // The main bundle's store must not see a table loaded into the game's store.
  expect(GameConfigManager.Instance.GetConfigByName('Goods')).toBeUndefined();
  // The null size is removed from the row, the empty androidId stays, and the name is added from
  // the translations.
  expect(new Goods().GetArrConfig()).toEqual([{ _id: '7', androidId: '', name: '灯' }]);
  const items: Record<string, Item> = {};
  // Turns the rows into Item instances, stored in the given object under their _id.
  ConfigManager.initByName('Goods', Item, items);
  expect(items['7']).toMatchObject({ _id: '7', size: 3 });

  expect(GameExcelFactory.Inst).not.toBe(ExcelFactory.Inst);
  for (const table of ['Equipment', 'Gem']) GameExcelFactory.jsonToClassFactory(table, [{ _id: '6001' }]);
  // The game's factory fills the equipment table of the main bundle. The row for 'Gem' must not
  // end up there, so the size stays 1.
  expect(ExcelEquipment.Inst.getAllEquipmentData().size).toBe(1);
});
