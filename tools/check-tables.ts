/*
 * Checks the game's static tables against one another and against what the code that reads them
 * expects, and returns each fault as a line of text. `checkTables` first runs the game's own
 * loaders, whose shared state the check of settings and `emptyTables` read afterwards, so the
 * loading has to come before them. The checks of references, item stacks and texts need only the
 * data passed in. When run as a script, it adds the faults of the economy check, prints them all
 * and sets the exit code.
 */
import { pathToFileURL } from 'node:url';
import { lastLevel } from '#bundles/excel/balance';
import bundle from '#bundles/excel/index';
import {
  allTables,
  type StaticData,
  staticData,
  type TranslateRow,
  type WireRow,
} from '#bundles/excel/staticData';
import { JsonAsset } from '#engine/assets';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ExcelFactory } from '#main/tables/ExcelFactory';
import { guildSystemConfigs, initConfig, systemConfigs } from '#main/tables/initConfig';
import { MConfigKeys } from '#main/tables/settings/MConfigKeys';
import { ConfigManager } from '#main/tables/store/ConfigManager';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';
import { declaredObjects } from '#main/tables/store/declared';
import { checkEconomy } from './economy/checkEconomy';

/** A foreign key: a column that refers to a row of one or more other tables. */
interface Reference {
  table: string;
  column: string;
  /**
   * An id is valid if at least one of these tables has it.
   */
  to: readonly string[];
  /** Extracts the ids from a cell that is neither an id nor a list of ids. */
  ids?: (cell: never) => unknown[];
}

/**
 * `flat` lets a caller give one table name or a list of them. Without `ids`, the cell itself is
 * read as an id or a list of ids.
 */
const refer = (table: string, column: string, to: string | string[], ids?: Reference['ids']): Reference => ({
  table,
  column,
  to: [to].flat(),
  ids,
});

/**
 * For cells that hold objects: `[{ id: 7 }, { id: 9 }]` gives 7 and 9.
 */
const byId = (list: { id: unknown }[]) => list.map(({ id }) => id);

/**
 * Each entry works in one direction: the ids in the column must exist in the target, but a target
 * row that nothing refers to is no fault. A function builds the ids where the target's are
 * composed. Level 12 thus needs the row `12_1` in `LevelWaves`, and a wall skin with skill 3 needs
 * the rows `3_1` to `3_5` in `WallSkinSkill`.
 */
const references: readonly Reference[] = [
  refer('Levels', 'Area', 'Area'),
  refer('Levels', '_id', 'LevelBox'),
  refer('Levels', '_id', 'LevelWaves', (level) => [`${level}_1`]),
  refer('Levels', 'monsters', 'MonsterList'),
  refer('Levels', 'boss', 'MonsterList'),
  refer('LevelWaves', 'monster', 'MonsterAttributes', byId),
  refer('LevelWaves', 'boss', 'MonsterAttributes'),
  refer('MonsterList', 'listID', 'MonsterAttributes'),
  refer('MonsterAttributes', '_id', 'MonsterList', (id) => [`${id}_1`]),
  refer('MonsterAttributes', 'buffDebuff', 'MonsterBuff', byId),
  refer('AbyssLevels', '_id', 'MonsterAttributes'),
  refer('AbyssBoss', '_id', 'MonsterAttributes'),
  refer('AbyssBuffGrade', 'buffGrade1', 'MonsterBuff', byId),
  refer('phatommonster', 'monsterid', 'MonsterAttributes'),
  refer('phatombuff', 'buffGrade1', 'MonsterBuff', byId),
  refer('phatombuff2', 'buffGrade1', 'MonsterBuff', byId),
  refer('phatomdebuff', 'buffGrade1', 'MonsterBuff', byId),
  refer('LimitRankingType', 'monster', 'LimitRankingMonster'),
  refer('LimitRankingType', 'buff', 'LimitRankingBuff'),
  refer('LimitRankingMonster', '_id', 'MonsterAttributes'),
  refer('Skill', '_id', 'SkillUpgrade', (id) => [`${id}_0`]),
  refer('Skill', 'debuff', 'SkillDebuff', byId),
  refer('SkillUpgrade', 'unlockSkills', 'SkillUpgradeEffect'),
  refer('SkillUpgradeConsumption', '_id', 'SkillUpgrade'),
  refer('SkillUpgradeConsumption', 'drawing', 'Item'),
  refer('SkillUpgradeEffect', 'skill', 'SkillStrengthen'),
  refer('SkillUpgradeEffect', 'debuff', 'SkillDebuff', byId),
  refer('SkillStrengthen', 'primordialActiveSkill', 'Skill'),
  refer('SkillStrengthen', 'effectiveSkills', 'Skill'),
  refer('SkillStrengthen', 'preSkill', ['Skill', 'SkillStrengthen']),
  refer('SkillStrengthen', 'skillsMutuallyExclusive', ['Skill', 'SkillStrengthen']),
  refer('SkillStrengthen', 'debuff', 'SkillDebuff', byId),
  refer('SkillUnlock', 'unlockSkills', 'Skill'),
  refer('SyntheticAtlas', 'skillID', 'SkillStrengthen'),
  refer('SkillSyntheticAtlas', 'skillStrengthenID', 'SkillStrengthen'),
  refer('WallUpgrade', 'unlockSkill', 'WallSkill'),
  refer('WallSkill', 'skillitemid', 'Item'),
  refer('WallSkill', 'pieceitemid', 'Item'),
  refer('WallSkill', 'upgrade1', 'AttributesType'),
  refer('WallSkill', 'upgrade2', 'AttributesType'),
  refer('WallSkin', 'wallItem', 'Item'),
  refer('WallSkin', 'skinSkill', 'WallSkinSkill', (skill) =>
    [1, 2, 3, 4, 5].map((star) => `${skill}_${star}`),
  ),
  refer('TeamRaidLevels', 'map', 'MonsterList', (map) => [`101_${map}`]),
  refer('PlayerSkin', 'skill', 'SkinSkill'),
  refer('PlayerSkin', 'itemID', 'Item'),
  refer('PlayerSkin', 'attribute1', 'AttributesType'),
  refer('CircleLevel', 'AttributesType1', 'AttributesType'),
  refer('CircleLevel', 'AttributesType2', 'AttributesType'),
  refer('CircleRunes', '_id', 'Item'),
  refer('Lineup', 'skillID', 'Skill'),
  refer('LineupLevel', '_id', 'Lineup'),
  refer('Maintask', 'tasktype', 'Maintasktype'),
  refer('DailyTask', 'taskType', 'DailyTaskType'),
  refer('WeeklyTasks', 'taskType', 'DailyTaskType'),
  ...['SevenDaysTask', 'LuckyTreasureTask', 'DarkmoonTask', 'GemCarnivalTask', 'HeroCarnivalTask'].map(
    (tasks) => refer(tasks, 'taskType', 'SevenDaysTaskType'),
  ),
  ...['GuildShop', 'Arenashop', 'Shop'].map((shop) => refer(shop, 'itemID', 'Item')),
  ...['LuckyTreasureTask', 'DarkmoonTask', 'DarkmoonReward', 'LuckyTreasureLottery'].map((prizes) =>
    refer(prizes, prizes.endsWith('Task') ? 'Reward' : 'reward', 'Item'),
  ),
  refer('ShopNew', 'payId', 'ProductionPrice'),
  refer('ShopNew', 'payItem', 'Item'),
  refer('DailyGift', '_id', 'ShopNew'),
  refer('TimeLimitedRankPayShop', '_id', 'ShopNew'),
  refer('FoundationType', 'cost1', 'FoundationLevel'),
  refer('FoundationType', 'cost2', 'FoundationLevel'),
  refer('TimeLimitedRankReward', 'rank_id', 'TimeLimitedRank'),
  refer('TimeLimitedRank', 'templateId', 'ActivityTemplate'),
  refer('SkillResearchSelect', 'selectable', 'Skill'),
  ...['SkillResearchLvReward', 'SkillResearchWheelReward'].flatMap((rewards) => [
    refer(rewards, 'templateId', 'ActivityTemplate'),
    ...['reward', 'freeReward', 'diamondReward'].map((column) =>
      refer(rewards, column, 'SkillResearchSelectReward', (list: { replace?: string }[]) =>
        list.flatMap(({ replace }) => replace ?? []),
      ),
    ),
  ]),
  ...['LimitRankSingleReward', 'LimitRankingSingleReward'].map((rewards) =>
    refer(rewards, 'frame', 'PlayerHead'),
  ),
  refer('LimitShopGift', '_id', 'LimitTimeShop'),
  refer('MonsterAchieve1', 'Monster', 'MonsterAttributes'),
];

/** Settings that features require, since they have no default. */
const settings = [
  ...['LimitRanking_levels', 'LimitRanking_Select_Num', 'xingyun_price_5', 'xingyun_price_1'],
  ...['DarkMoon_DrawCount', 'GoldshopCountdown1', 'GoldshopCountdown5', 'GoldshopCountdown500'],
  ...['Privileges_Unlocking', 'First_Charge_Unlocking', 'War_Order_Unlocking', 'Event_Unlocking'],
  ...['GemBox_Unlocking', 'Player_Vitality_Recovery_Time', 'Hero_seat_levels', 'Patrol_hour_limit'],
  ...['Patrol_hour_Reward', 'Patrol_hour_Unlock', 'Patrol_quick_cost', 'Patrol_quick_limit'],
  ...['Studio_Accelerate_Cost', 'Patrol_Reward_add', 'ThreeStar_Pass', 'Patrol_quick_hour'],
  ...['Abyss_Open_Levels', 'WishBottlescore', 'WishBottlemax', 'LimitedTimeActivities_Unlock'],
  ...['Sevendays_open', 'NewPlayerSignIn_open', 'GembuyRefresh_cost', 'WeaponGiftpack_unlock'],
  ...['MustBuy_unlock', 'NewPlayerDiscounts_open', 'NewPlayerDiscounts_end', 'NewPlayerDiscounts_Duration'],
  ...['Equipment_SetAttribute_AttackBonus', 'SevenDaysSign_open', 'DailyTask_open', 'WeeklyTask_open'],
  ...['DailyGift_open', 'WeeklyGiftUnlock', 'MonthlyGiftUnlock', 'WeeklyGiftDiamondCountdown'],
  'RechargeGift_open',
];

/**
 * These are looked up in `guildSystemConfigs` instead of `systemConfigs`, which is why they have a
 * list of their own.
 */
const guildSettings = [
  ...[
    'Guild_Open',
    'Guild_Establish',
    'Guild_Build_Cost',
    'Guild_Build_Times_Total',
    'Guild_Build_Times_Free',
  ],
  ...['Guild_Build_Rewards', 'Guild_President1_Transfer', 'Guild_President2_Transfer'],
  ...['Guild_VicePresident_Num', 'Guild_Elite_Num'],
];

/** Settings whose value is a campaign level. */
const isGate = (name: string) => /_(open|unlock(ed|ing)?)$|Unlock$|^Abyss_Open_Levels$/i.test(name);

/** Optional addresses that the operator may set. */
const isAddress = (name: string) => /(Url|Link|QQgroup|Service_Info)$/.test(name);

/** Help pages that screens open. */
const rules = [
  ...[
    'AbyssRule1',
    'phatom',
    'TeamRaid1',
    'LimitRanking',
    'RankRule1',
    'team',
    'Lineup',
    'Patrol1',
    'Battlepass',
  ],
  ...['Subscribe1', 'NewPlayerSignIn', 'SkillResearch1', 'SkillResearch2', 'Darkmoon', 'xingyunqiandao'],
  ...['xingyunLuckyTreasure1', 'TimeLimitedRank503', 'Guild', 'Guildduoduo', 'SevenDaysTask'],
];

/** Loads all tables as the game does and returns the errors that its readers report. */
function read(data: StaticData): string[] {
  const complaints: string[] = [];
  const log = console.error;
  // The readers' errors go to `console.error`, so it is replaced while they run. The `finally`
  // block puts it back even if one of them throws; otherwise, later errors of the process would
  // vanish into this list.
  console.error = (...words: unknown[]) => complaints.push(words.join(' '));
  try {
    ConfigManager.Instance.loadJson(data);
    TranslateConfigs.Init(data);
    for (const name of Object.keys(data).reverse()) ExcelFactory.jsonToClassFactory(name, data[name]);
    initConfig();
    for (const file of ['trigger', 'skill_prefab', 'guide'] as const) {
      const asset = new JsonAsset('excel', `config/${file}`);
      // These three files come from the bundle and not from `data`, so a caller who passes other
      // tables still has the bundle's files read.
      asset.json = bundle.json[`config/${file}`];
      ExcelFactory.excelConfigFactory(asset);
    }
  } finally {
    console.error = log;
  }
  return complaints;
}

/**
 * A table that is absent or isn't an array counts as having no rows, so the checks that go through
 * its rows find nothing to report. `translate` is excluded because its rows have another shape,
 * with `id` in place of `_id`.
 */
const rowsOf = (data: StaticData, table: string): readonly WireRow[] => {
  const rows = data[table];
  return Array.isArray(rows) && table !== 'translate' ? (rows as WireRow[]) : [];
};

const idsOf = (data: StaticData) => {
  const known = new Map<string, Set<string>>();
  // Builds the set of a table's ids when it is first asked for and keeps it, since many references
  // share a target. The sets belong to one call of `idsOf`, so each check starts with fresh ones
  // and never sees the ids of other data.
  return (table: string): Set<string> => {
    let ids = known.get(table);
    if (!ids) {
      ids = new Set(rowsOf(data, table).map(({ _id }) => _id));
      known.set(table, ids);
    }
    return ids;
  };
};

function checkReferences(data: StaticData): string[] {
  const ids = idsOf(data);
  return references.flatMap(({ table, column, to, ids: idsIn }) => {
    // With no ids in any target, every filled cell would be reported. One target that has rows is
    // enough for the check to go ahead.
    if (to.every((target) => ids(target).size === 0)) return [];
    return rowsOf(data, table).flatMap((row) => {
      const cell = row[column];
      // A missing cell, an empty string and the number 0 mean that the row refers to nothing. The
      // string `'0'` isn't among them and is looked up like any other id.
      if (cell === undefined || cell === '' || cell === 0) return [];
      const named = idsIn ? idsIn(cell as never) : [cell].flat();
      // Ids are compared as strings, so the number 101 in a cell finds the row `'101'`. A list
      // with two unknown ids gives two faults.
      return named
        .filter((id) => !to.some((target) => ids(target).has(String(id))))
        .map((id) => `${table}, row ${row._id}, ${column}: no "${id}" in ${to.join(' or ')}`);
    });
  });
}

/**
 * An amount of something to have. `rtype` decides which table the id belongs to.
 */
interface Stack {
  id: unknown;
  count: unknown;
  rtype?: unknown;
}

/**
 * An object with a `monster` isn't a stack even if it has an id and a count, but `stacksIn` still
 * searches its parts.
 */
const isStack = (cell: object): cell is Stack => 'id' in cell && 'count' in cell && !('monster' in cell);

/** Yields every item stack in a cell, at any depth. */
function* stacksIn(cell: unknown): Generator<Stack> {
  if (typeof cell !== 'object' || cell === null) return;
  // A stack is yielded whole and not searched any further, while other objects and arrays are
  // entered part by part. `[{ id: 5, count: 2 }, [{ id: 6, count: 1 }]]` thus gives two stacks,
  // those of 5 and 6.
  if (!Array.isArray(cell) && isStack(cell)) yield cell;
  else for (const part of Object.values(cell)) yield* stacksIn(part);
}

/** Columns whose entries have an id and a count but are effects, not items. */
const isEffect = (column: string) => /buff/i.test(column);

function checkStacks(data: StaticData): string[] {
  const ids = idsOf(data);
  // `Number` accepts an `rtype` written as a number or as a string. A missing one becomes NaN,
  // which equals none of the four, so the id is looked up in `Item`, as it is for any other value.
  const isKnown = ({ id, rtype }: Stack) => {
    if (Number(rtype) === 1) return ids('Equipment').has(String(id));
    // Only the part before the first underscore names the row: `301_2_5` is looked up as `301`.
    if (Number(rtype) === 2) return ids('Gem').has(String(id).split('_')[0]!);
    if (Number(rtype) === 3) return ids('Hero').has(String(id));
    if (Number(rtype) === 4) return ids('Package').has(String(id));
    return ids('Item').has(String(id));
  };
  // Without items, each stack that has no `rtype` would be reported. The other kinds aren't
  // checked then either.
  if (ids('Item').size === 0) return [];
  return Object.keys(data).flatMap((table) =>
    rowsOf(data, table).flatMap((row) =>
      Object.entries(row)
        .filter(([column]) => !isEffect(column))
        .flatMap(([column, cell]) =>
          [...stacksIn(cell)]
            .filter((stack) => !isKnown(stack))
            .map(({ id }) => `${table}, row ${row._id}, ${column}: there is no "${id}" to have`),
        ),
    ),
  );
}

/** The names of the values that a text fills in. */
const places = (words: string) =>
  [...new Set([...words.matchAll(/\{(\w+)[|}]/g)].map(([, name]) => name))].sort().join();

function checkTexts({ translate }: StaticData): string[] {
  const seen = new Set<string>();
  return translate.flatMap(({ id, cn, en }: TranslateRow) => {
    // Each entry is false or a phrase, so one text can have several faults. `places` gives sorted
    // names without repeats, which lets a translation change their order or repeat them: `{a} of
    // {b}` agrees with `{b}: {a}, {a}`, but not with `{a}` alone.
    const faults = [
      seen.has(id) && 'stands twice',
      cn === '' && 'has no Chinese text',
      en === '' && 'has no English text',
      /[\u4e00-\u9fff]/.test(en) && 'has Chinese in its English text',
      places(cn) !== places(en) && 'fills other places in Chinese than in English',
    ];
    // The id is added after the test, so of two equal ids only the second is reported.
    seen.add(id);
    return faults.filter(Boolean).map((fault) => `Text ${id} ${fault}`);
  });
}

/**
 * Columns, written as `table:column`, that `checkGaps` lets have texts in some rows only.
 */
const OPTIONAL_TEXTS = ['Item:source'];

/** A column that has texts must have one in every row. */
function checkGaps(data: StaticData): string[] {
  const texts = new Set(data.translate.map(({ id }) => id));
  // The id of a table's text reads `table:column:row`, so `Item:name:7` adds `Item:name` to the
  // columns to check. An id without a third part belongs to no row and is passed over.
  const columns = new Set(
    data.translate
      .map(({ id }) => id.split(':'))
      .flatMap(([table, column, row]) => (row ? `${table}:${column}` : [])),
  );
  for (const column of OPTIONAL_TEXTS) columns.delete(column);
  return [...columns].flatMap((column) => {
    const [table] = column.split(':');
    return rowsOf(data, table!)
      .filter(({ _id }) => !texts.has(`${column}:${_id}`))
      .map(({ _id }) => `${table}, row ${_id}, ${column.split(':')[1]}: no text`);
  });
}

function checkSettings(data: StaticData): string[] {
  const rows = new Map(rowsOf(data, 'Config').map((row) => [row._id, row]));
  // Only `undefined` counts as missing, so a setting of 0 or an empty string passes.
  const missing = (names: readonly string[], object: object, kind: string) =>
    names
      .filter((name) => Reflect.get(object, name) === undefined)
      .map((name) => `${kind} setting ${name} is missing`);
  // The first two checks look at the settings as the game has loaded them, the others at the raw
  // rows of `Config`. A gate may equal the last level but not exceed it: if that were 80, a gate
  // of 80 would pass and one of 81 would be a fault. A gate without a value counts as 0 and
  // passes.
  return [
    ...missing(settings, systemConfigs, 'System'),
    ...missing(guildSettings, guildSystemConfigs, 'Guild'),
    ...Object.values(MConfigKeys)
      .filter((key) => !rows.has(key) && !isAddress(key))
      .map((key) => `Config has no row ${key}`),
    ...[...rows]
      .filter(([name, row]) => isGate(name) && Number(row.integerValue ?? 0) > lastLevel)
      .map(([name]) => `Setting ${name} asks for a level that does not exist`),
  ];
}

function checkRules(data: StaticData): string[] {
  // A page can be spread over several rows: `Guild_1` and `Guild_2` both count as `Guild`, and one
  // of them is enough.
  const pages = new Set(rowsOf(data, 'Rule').map(({ _id }) => _id.split('_')[0]));
  return rules.filter((rule) => !pages.has(rule)).map((rule) => `Rule has no page ${rule}`);
}

/** Tables that features read but that are unintentionally empty. */
export const emptyTables = (): string[] =>
  [
    ...ConfigManager.Instance.missingTables,
    ...allTables.filter(({ rows, isEmpty }) => rows.length === 0 && !isEmpty).map(({ name }) => name),
  ].sort();

/** A table may have further texts elsewhere. */
function checkNames(): string[] {
  const names = allTables.filter(({ textsOnly }) => !textsOnly).map(({ name }) => name);
  // Each name is compared with the one before it, so equal names have to stand side by side in
  // `allTables` to be found.
  return names.filter((name, i) => name === names[i - 1]).map((name) => `Table ${name} is defined twice`);
}

/** `ConfigRow` promises every text of a table, so its reader has to translate them all. */
function checkTranslated({ translate }: StaticData): string[] {
  // The limit of 2 cuts off the row, so `Item:name:7` and `Item:name:8` become the single pair
  // `Item` and `name`.
  const columns = [...new Set(translate.map(({ id }) => id.split(':', 2).join(':')))].map((id) =>
    id.split(':'),
  );
  // A reader that returns no list is reported for every translated column of its table, because
  // the negated `undefined` is true.
  return declaredObjects()
    .filter((object) => object instanceof ConfigsBase)
    .flatMap((reader) =>
      columns
        .filter(([table]) => table === reader.getConfigTableName())
        .filter(([, column]) => !reader.getTranslateTableName()?.includes(column))
        .map(([table, column]) => `${table}, ${column}: its reader doesn't list this translated column`),
    );
}

/** Returns every error in the data, each with its table, row and column. */
export function checkTables(data: StaticData = staticData()): string[] {
  // The entries are evaluated in order, and `read` must stay ahead of `checkSettings`, which looks
  // at the settings that it loads.
  return [
    ...read(data),
    ...checkReferences(data),
    ...checkStacks(data),
    ...checkTexts(data),
    ...checkGaps(data),
    ...checkTranslated(data),
    ...checkNames(),
    ...checkSettings(data),
    ...checkRules(data),
  ];
}

// Holds only if Node was started with this module, so importing its functions elsewhere prints
// nothing and leaves the exit code alone.
if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  const faults = [...checkTables(), ...checkEconomy()];
  for (const fault of faults) console.log(fault);
  // `emptyTables` is called after `checkTables` because it asks the `ConfigManager` that the
  // latter has loaded. Empty tables are listed for information and don't add to the faults or
  // change the exit code.
  console.log(`${faults.length} faults. Empty tables: ${emptyTables().join(', ') || 'none'}`);
  process.exitCode = faults.length > 0 ? 1 : 0;
}
