/** The attribute that an effect entry changes. */
export enum EmAttrTypes {
  Invalid = 0,
  MaxHP = 1001,
  CurrHp = 1002,
  Attack = 1101,
  CritRate = 1201,
  CritDmg = 1202,
  CD = 1301,
  CurrCD = 1302,
  Duration = 1303,
  Damage = 1401,
  ContinuousDamage = 1402,
  RangeDamage = 1403,
  ExplosionDamage = 1404,
  FreezeDamage = 1405,
  RandomRangeValues = 1406,
  DamageCount = 1501,
  DamageInterval = 1502,
  Defense = 1601,
  Numbers = 1701,
  Cumulative = 1702,
  Counts = 1703,
  Catapult = 1704,
  DamageRange = 1801,
  AttackRange = 1802,
  MoveSpeed = 1901,
  Probability = 2001,
  RepelDistance = 2501,
}

/** The objects that a rule can refer to. */
export enum EmObjectLabel {
  Invalid = 0,
  NoObject = 10000,
  AllSkills = 11000,
  SeriesSkills = 11001,
  SkillsOfSameAttributes = 11002,
  SingleSkills = 11003,
  Cards = 11004,
  AllBuffs = 12000,
  PositiveEffectBuffs = 12001,
  NegativeEffectBuffs = 12002,
  SingleBuff = 12003,
  AllFriendlyMembers = 13000,
  MySelf = 13001,
  Teammate = 13002,
  RoleTank = 13003,
  RoleCurer = 13004,
  RoleDPS = 13005,
  AllEnemies = 14000,
  GeneralEnemy = 14001,
  EnemyElite = 14002,
  EnemyBoss = 14003,
  _a = 15000,
  DefensiveWall = 15001,
  _b = 16000,
  Waves = 16001,
  EnemyNumber = 16002,
}

/** The moments that a condition can name. */
export enum EmTriggerAction {
  /** No moment. */
  Invalid = 0,
  /** A monster is near the wall. */
  Action2001 = 2001,
  /** A skill hits an enemy. */
  Action2002 = 2002,
  /** An enemy dies. */
  Action200301 = 200301,
  /** A cast ends. */
  Action2004 = 2004,
  /** The battle begins. */
  Action2005 = 2005,
  /** The wall loses health. */
  Action2006 = 2006,
  /** The wall is nearly broken. */
  Action2007 = 2007,
  /** The trigger's skill kills an enemy. */
  Action2008 = 2008,
  /** The trigger's skill is cast. */
  Action2009 = 2009,

  // No trigger names the moments below

  Action200302 = 200302,
}

/** The kinds of record target and effect filter. `Target` defines what each selects. */
export enum EmTriggerTarget {
  /** Nothing. */
  Invalid = 0,
  /** Every skill. */
  Target1001 = 1001,
  /** One skill, by its id. */
  Target1002 = 1002,
  /** The skills of a series. */
  Target1011 = 1011,
  /** The skills with an ability: 1 pierces, 2 explodes. */
  Target1012 = 1012,
  /** Every enemy. */
  Target1101 = 1101,
  /** Enemies under a negative effect. */
  Target1134 = 1134,
  /** Ordinary enemies. */
  Target113101 = 113101,
  /** Elites. */
  Target113102 = 113102,
  /** Bosses. */
  Target113103 = 113103,
  /** Enemies with more than a share of their health, per mille. */
  Target113201 = 113201,
  /** Enemies of the first waves, up to a number. */
  Target113305 = 113305,
  /** The hero. */
  Target1202 = 1202,

  // The kinds below select nothing. A trigger that names one looks for its targets itself

  /** Enemies near the wall. */
  Target113202 = 113202,
  /** Stunned enemies. */
  Target113401 = 113401,
  /** Burning enemies. */
  Target113404 = 113404,
  /** The partner in a team raid. */
  Target1203 = 1203,
  Target1013 = 1013,
  Target113402 = 113402,
  Target113403 = 113403,
  Target113405 = 113405,
  Target1201 = 1201,
  Target1300 = 1300,
}

/** The kinds of effect entry and skill change. */
export enum EmTriggerEffect {
  /** No effect. */
  Invalid = 0,
  /** Changes an attribute. */
  Effect3030 = 3030,
  /** Replaces the starting skill. */
  Effect304001 = 304001,
  /** Adds a skill at the start of the battle. */
  Effect304002 = 304002,

  // No trigger has an effect of the kinds below

  Effect3010 = 3010,
  Effect3020 = 3020,
  Effect3040 = 3040,
  Effect3050 = 3050,
}

/** The integers from `first` to `last`, inclusive. */
export const span = (first: number, last: number): number[] =>
  Array.from({ length: last - first + 1 }, (_, i) => first + i);

type Entry = readonly [key: string, triggerId: number];

/** Gives the trigger ids consecutive keys, counting from `first`. */
const keysFrom = (first: number, triggerIds: readonly number[], prefix = ''): Entry[] =>
  triggerIds.map((id, i) => [`${prefix}${first + i}`, id]);

const keysOf = (keys: readonly number[], triggerId: (key: number) => number): Entry[] =>
  keys.map((key) => [String(key), triggerId(key)]);

/** The triggers of the gems that change the first spell. */
export const REPLACING_GEMS = span(1048, 1051);
const LEARNING_GEMS = [1038, 1113, 1040, 1041, 1042, 1043];
const SKILL_SPECIALTIES = span(0, 14).map((i) => 1114 + 2 * i);
const SKIN_DAMAGE = [
  1115, 1117, 1119, 1121, 1123, 1125, 1127, 1129, 1131, 1133, 1137, 1135, 1139, 1141, 1143,
];

/** The trigger id of each source key. */
export const GemId2TriggerId: ReadonlyMap<string, number> = new Map([
  // Skill upgrades, equipment and glyphs
  ...keysOf([...span(14101, 14106), ...span(14001, 14006), ...span(15001, 15015)], (key) => key),
  // Gems
  ...keysFrom(1000, SKILL_SPECIALTIES),
  ...keysOf(span(10101, 10115), (key) => key),
  ...keysFrom(5001, [...span(1001, 1008), ...REPLACING_GEMS, ...span(1044, 1047), ...LEARNING_GEMS]),
  ...keysFrom(5023, span(1301, 1315)),
  ...keysOf([...span(6001, 6019), 6021, ...span(6024, 6029), ...span(6044, 6101)], (key) => key - 4992),
  ...keysOf(span(6109, 6113), () => 1),
  ...keysFrom(1, LEARNING_GEMS, '6030_'),
  ...keysFrom(1, span(1044, 1047), '6031_'),
  ...keysFrom(6201, span(1201, 1290)),
  // Runes
  ...keysFrom(1001, span(10201, 10215), 'FW'),
  // Wall skills
  ...keysFrom(1001, span(1144, 1152), 'ws'),
  ...keysFrom(1001, span(1153, 1158), 'wss'),
  // Reserved for skins
  ...keysFrom(1001, SKIN_DAMAGE, 'sk'),
]);

/** How many numbered upgrade attributes each skill has. */
const SKILL_ATTRIBUTES = {
  101: 6,
  105: 7,
  110: 1,
  115: 5,
  121: 3,
  127: 6,
  133: 4,
  137: 3,
  141: 3,
  146: 1,
  149: 3,
  152: 1,
  157: 3,
  164: 1,
};

const withoutTrigger = (family: string, numbers: readonly number[]): Entry[] =>
  numbers.map((n) => [`${family}_${String(n).padStart(2, '0')}`, 0]);

/** The trigger id of each attribute that circle levels and wall skills can raise; 0 for none. */
export const AttributesType: ReadonlyMap<string, number> = new Map([
  ...Object.entries({
    // The hero's attack already includes it.
    basic_atk: 0,
    basic_crit: 1002,
    basic_critd: 1004,
    basic_cd: 1003,
    atk_arcane: 14001,
    atk_fire: 14002,
    atk_ice: 14003,
    atk_electric: 14004,
    atk_physica: 14005,
    atk_wind: 14006,
    inc_all: 1016,
    inc_physica: 1014,
    inc_fire: 1010,
    inc_ice: 1009,
    inc_electric: 1011,
    inc_wind: 1012,
    inc_arcane: 1013,
    inc_skill_101: 1201,
    inc_skill_105: 1203,
    inc_skill_110: 1202,
    inc_skill_115: 1204,
    inc_skill_137: 1019,
    inc_skill_146: 1020,
    eff_inc_02: 1024,
    wall_01: 1269,
    wall_02: 21052,
    wall_05: 1054,
    wall_10: 1059,
  }),
  ...withoutTrigger('eff_inc', [1, ...span(3, 12)]),
  ...withoutTrigger('sp_eff', span(1, 7)),
  ...withoutTrigger('wall', [3, 4, ...span(6, 9), ...span(11, 13)]),
  ...Object.entries(SKILL_ATTRIBUTES).flatMap(([id, count]) => withoutTrigger(`skill_${id}`, span(1, count))),
]);

/** Wall skills by type, counting from 1. */
const WALL_SKILLS = [
  2301, 1601, 1401, 3402, 3301, 1302, 1301, 3401, 1501, 3501, 2302, 2401, 2501, 2601, 3601, 2402,
].map((n) => `wallskill${n}`);
const LAST_DRAGGED_TYPE = 10;

/**
 * Indexed by a type, gives the wall skill's key. Indexed by a key, gives its type, or 0 for the skills that
 * can't be dragged.
 */
export const WallSkillCont = Object.fromEntries(
  WALL_SKILLS.flatMap((key, i) => [
    [i + 1, key],
    [key, i < LAST_DRAGGED_TYPE ? i + 1 : 0],
  ]),
) as Readonly<Record<number, string> & Record<`wallskill${string}`, number>>;
