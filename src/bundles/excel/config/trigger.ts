/*
 * Builds the table of battle rules that gear, heroes, outfits and the wall refer to by id. Small
 * helpers turn targets, attribute codes and figures into effects, and five lists collect the rules
 * made from them. The export joins these lists and looks up by id when a rule fires, in `moments`,
 * and its timing, in two sets. The id is thus the only link between a rule and those tables, so
 * renumbering a rule means changing them too. Many ids come from a position in an array, which
 * makes the order of those arrays part of the data.
 */
import { skillIds } from '#main/player/skills/skillIds';

/** A rule's target: its kind, and which ones of that kind. */
interface Target {
  type: string;
  /**
   * Absent when the kind alone says enough, as for `everySkill`. Some kinds pack two figures into
   * it with a bar, such as '1|5' for the first five waves.
   */
  value?: string;
}

interface Effect {
  /**
   * The outer type tells whether the effect applies to all targets of the rule ('3001') or to
   * those that the inner target describes ('3002').
   */
  target: { type: string; target?: Target };
  /**
   * Further parts such as `effect`, `probability`, `random`, `debuff` and `skillchange` lie beside
   * `target`. They are typed as unknown, so the compiler does not catch a misspelled one.
   */
  [part: string]: unknown;
}

interface Rule {
  id: number;
  name: string;
  /**
   * Wider than `Target`, because rule 1061 passes an array of two targets and the wall rules pass
   * an empty object.
   */
  target: object;
  effects: readonly Effect[];
}

/**
 * The target codes are a number space of their own: '1002' as a target type means one skill, while
 * the attribute 1002 is `Hp`.
 */
const everySkill: Target = { type: '1001' };
const hero: Target = { type: '1202' };
const partner: Target = { type: '1203' };
const wall: Target = { type: '1301' };
const monsters: Target = { type: '1101' };
/**
 * For example, `skill(146)` gives { type: '1002', value: '146' }. `series` and `ability` differ
 * only in the type code.
 */
const skill = (id: number): Target => ({ type: '1002', value: String(id) });
const series = (id: number): Target => ({ type: '1011', value: String(id) });
const ability = (id: number): Target => ({ type: '1012', value: String(id) });

/**
 * Without further arguments `effects` is an empty array, so such a rule still has the field in the
 * exported table.
 */
const rule = (id: number, target: object, name: string, ...effects: Effect[]): Rule => ({
  id,
  name,
  target,
  effects,
});

/** One rule per target, with consecutive ids starting at `from`. */
const run = (from: number, targets: readonly object[], name: string, ...effects: Effect[]): Rule[] =>
  targets.map((target, i) => rule(from + i, target, name, ...effects));

/**
 * Takes thousandths that are already worked out, unlike the function of the same name in the
 * balance curves, which converts a factor. `perMille(150)` is '2|150', or 15 %. Values without the
 * '2|' in front, such as '1|5', are written out by hand.
 */
const perMille = (value: number): string => `2|${value}`;

/**
 * The attributes a rule changes, in the order of its values, each with a nominal value. The actual amount
 * comes from the gear that activates the rule.
 */
const changes = (attributes: readonly [attribute: number, figure?: string][], kind = '3030') =>
  attributes.map(([attribute, value], i) => ({
    index: String(i + 1),
    type: kind,
    attr: String(attribute),
    value: value ?? perMille(100),
  }));

/**
 * A bare number is an attribute with the nominal figure, a pair brings its own. `change([Damage])`
 * wraps 1401 into [1401], and `changes` fills in '2|100', while `[Damage, perMille(150)]` keeps
 * '2|150'. The position in the list becomes the `index`, counted from 1, so swapping two
 * attributes also swaps the values they take.
 */
type Changes = readonly (number | [attribute: number, figure?: string])[];

/** An effect on all targets of the rule. */
const change = (attributes: Changes, more: object = {}): Effect => ({
  target: { type: '3001' },
  ...more,
  effect: changes(attributes.map((entry) => (Array.isArray(entry) ? entry : [entry]))),
});

/** An effect on only the targets that match `filter`. */
const changeFor = (filter: Target | undefined, attributes: Changes, more: object = {}): Effect => ({
  ...change(attributes, more),
  target: { type: '3002', ...(filter && { target: filter }) },
});

/**
 * In thousandths: `chance(20)` is a probability of 2 %, and `chance(300)` one of 30 %. The result
 * is meant to be spread into an effect through `more`.
 */
const chance = (value: number) => ({ probability: { type: '1', value: perMille(value) } });
/**
 * Combines with `chance` by spreading, since the two use different keys. Rule 1066 does so to
 * freeze with a probability of 20 %.
 */
const debuff = (id: number) => ({ debuff: { type: String(id) } });
const learn = (id: number) => ({ skillchange: { type: '304002', value: String(id) } });
/**
 * Uses the same key as `learn`, so of the two only the one spread last would remain in an effect.
 */
const replace = (id: number) => ({ skillchange: { type: '304001', value: String(id) } });

/** Attribute codes used by the battle. */
const MaxHp = 1001;
/**
 * `moments` repeats this code as the string '1002' for the rules that watch the wall's health, so
 * the two must stay in step.
 */
const Hp = 1002;
const Attack = 1101;
const Critical = 1201;
const Cooldown = 1301;
const CooldownLeft = 1302;
/**
 * Also written as '1303' in the condition of rule 1106.
 */
const Duration = 1303;
const Damage = 1401;
const AreaDamage = 1403;
const ExplosionDamage = 1404;
const Waves = 1701;
/**
 * The condition of rule 1086 counts this attribute, there written as '1702'.
 */
const Casts = 1702;
/**
 * Rules 1068 and 1073 count hits by this code in their conditions, as '1703', and the debuff of
 * rule 1106 names it too.
 */
const Times = 1703;
const Bounces = 1704;
const Radius = 1801;
const Reach = 1802;
const Speed = 1901;
/**
 * The same digits occur as a condition type in `moments`, where '2001' has nothing to do with this
 * attribute.
 */
const Chance = 2001;
const Fate = 2101;
const Shelter = 2201;
const Pierce = 2301;
const Knockback = 2501;

/**
 * One object shared by several rules. Changing it in place would change them all, so a rule that
 * needs a variation should build its own effect.
 */
const damageUp = change([Damage]);
/**
 * `MaxHp` takes the first value and `Shelter` the second, by their order here.
 */
const tougherWall = change([MaxHp, Shelter]);
const byTable = 'By the values of the gear that brings it';

/**
 * The ids run from 1001 to 1062, partly by position. `run(1009, ...)` gives series 3 the id 1009
 * and series 2 the id 1010. In the list of extra starting skills, the `undefined` holds the place
 * of 1039, which has no rule: skill 146 gets 1038 and skill 133 gets 1040. Removing that gap would
 * shift the eight rules after it. Rules 1055 to 1057 replace the empty `effect` of `change([])` by
 * entries numbered by hand, because their tank and meteor entries are no attribute changes.
 */
const general: readonly Rule[] = [
  rule(1001, hero, 'Attack up'),
  rule(1002, hero, 'Critical strike rate up'),
  rule(1003, hero, 'Critical damage up'),
  rule(1004, everySkill, 'Critical damage of all skills up'),
  ...run(1005, [101, 105, 110, 115].map(skill), 'Damage of the skill up'),
  ...run(1009, [3, 2, 4, 5, 1, 6].map(series), 'Damage of the series up'),
  rule(1015, ability(2), 'Explosion damage up', damageUp),
  rule(1016, everySkill, 'Damage of all skills up'),
  rule(
    1017,
    everySkill,
    'Damage to monsters above 70 % health up',
    changeFor({ type: '113201', value: perMille(700) }, [[Damage, perMille(150)]]),
  ),
  rule(1018, monsters, 'Negative states on monsters last longer', change([Duration])),
  ...run(1019, [137, 146].map(skill), 'Damage of the skill up', damageUp),
  rule(1021, partner, "Partner's damage up", damageUp),
  rule(
    1022,
    everySkill,
    'Damage to the first five waves up',
    changeFor({ type: '113305', value: '1|5' }, [Damage]),
  ),
  rule(1023, everySkill, 'Projectiles fly faster', change([Speed])),
  rule(1024, everySkill, 'Damage to monsters with negative states up', changeFor({ type: '1134' }, [Damage])),
  rule(1025, everySkill, 'Damage to elites and bosses up', changeFor(undefined, [Damage])),
  rule(1026, ability(1), 'Penetrating skills pierce more', change([Times])),
  rule(
    1027,
    everySkill,
    'Damage fluctuates at random',
    changeFor(monsters, [[Damage, perMille(0)]], {
      random: { type: '1', value1: perMille(-200), value2: perMille(400) },
    }),
  ),
  rule(
    1028,
    everySkill,
    "Hits add a share of the target's full health",
    changeFor(monsters, [MaxHp, Attack]),
  ),
  rule(
    1029,
    everySkill,
    "Critical hits add a share of the target's full health",
    changeFor(monsters, [MaxHp, Attack]),
  ),
  rule(1030, everySkill, 'Chance to kill outright', changeFor(undefined, [Chance, Chance])),
  rule(
    1031,
    everySkill,
    'Chance to send a monster back to where it came from',
    changeFor(monsters, [Fate], chance(20)),
  ),
  rule(1032, everySkill, 'Chance to ignore damage reduction', changeFor(monsters, [Fate], chance(100))),
  rule(1033, hero, 'Damage up for each newly learned skill, four times at most', damageUp),
  rule(1034, everySkill, 'Chance to cast once more', change([Fate], chance(40))),
  rule(
    1035,
    everySkill,
    'Hits on monsters at full health are critical',
    changeFor({ type: '113201', value: perMille(1000) }, [Critical]),
  ),
  rule(1036, hero, 'One skill pick on entering a level', change([])),
  rule(1037, hero, 'No new skills once four are learned', change([])),
  ...[146, undefined, 133, 127, 137, 141, 149, 121, 152, 164].flatMap((id, i) =>
    id ? [rule(1038 + i, hero, 'Starts with one more skill', change([Damage], learn(id)))] : [],
  ),
  ...[105, 110, 115, 157].map((id, i) =>
    rule(
      1048 + i,
      hero,
      'Starts with another skill',
      change(
        [
          [Cooldown, perMille(-250)],
          [Damage, perMille(-150)],
        ],
        replace(id),
      ),
    ),
  ),
  rule(1052, wall, 'Tougher wall', tougherWall),
  rule(1053, wall, 'The wall ignores the first attacks and strikes back', tougherWall),
  rule(
    1054,
    everySkill,
    'Damage to monsters near the wall up',
    changeFor({ type: '113202', value: '400' }, [Damage]),
  ),
  rule(1055, wall, 'Tanks for every share of wall health lost', {
    ...change([]),
    effect: [...changes([[Hp, perMille(40)]]), { index: '2', type: '306001', value: '1|1' }],
  }),
  rule(1056, wall, 'Tanks for every share of wall health lost', {
    ...change([]),
    effect: [{ index: '1', type: '306001', value: '1|1' }],
  }),
  rule(1057, wall, 'Meteors for every share of wall health lost', {
    ...change([]),
    effect: [...changes([[Hp, perMille(100)]]), { index: '2', type: '306002', value: '1|3' }],
  }),
  rule(1058, wall, 'Untouchable for a while when nearly broken', change([Shelter])),
  rule(1059, wall, 'Damage up while the wall is badly hurt', changeFor(monsters, [[Damage, perMille(500)]])),
  rule(1060, monsters, 'Every kill mends the wall', changeFor(wall, [[Hp, '1|5']])),
  rule(
    1061,
    [
      { index: '1', type: '1113101' },
      { index: '2', type: '1113102' },
    ],
    'Killing elites and bosses mends the wall',
    changeFor(wall, [[Hp, perMille(60)]]),
  ),
  rule(1062, wall, 'Every finished wave mends the wall', changeFor(wall, [[Hp, perMille(10)]])),
];

/**
 * Rules 1069 and 1073 call `changes` once per attribute and take its first entry, so both entries
 * carry index '1' and share one value; a single call would number them '1' and '2'. Rules 1276 and
 * 1277 repeat 1074 and 1075 under ids of their own, which lets other gear bring other amounts.
 */
const ofSkills: readonly Rule[] = [
  rule(1063, skill(101), 'Missiles pierce, and hit harder', change([Pierce, Damage])),
  rule(1064, skill(101), 'One missile more, weaker each', change([Pierce, Damage])),
  rule(
    1065,
    skill(101),
    'Missiles may paralyze',
    changeFor(
      monsters,
      [
        [Chance, perMille(300)],
        [Duration, '3|600'],
      ],
      { ...chance(300), ...debuff(405) },
    ),
  ),
  rule(
    1066,
    skill(101),
    'Missiles may freeze',
    changeFor(monsters, [Chance], { ...chance(200), ...debuff(410) }),
  ),
  rule(1067, skill(101), 'Damage to stunned monsters up', changeFor({ type: '113401' }, [Damage])),
  rule(1068, skill(101), 'A shadow storm every so many hits', changeFor(monsters, [Times, Waves])),
  rule(1069, skill(105), 'Wider and stronger explosions', {
    ...change([]),
    effect: [ExplosionDamage, Radius].map((attribute) => changes([[attribute]])[0]),
  }),
  rule(1070, skill(105), 'Explosions leave burning ground', changeFor(monsters, [Duration], debuff(413))),
  rule(1071, skill(105), 'The impact hits harder and throws back', change([Damage, Knockback])),
  rule(1072, skill(105), 'The impact sets on fire', changeFor(monsters, [Duration], debuff(401))),
  rule(1073, skill(105), 'A salvo every so many hits', {
    ...changeFor(monsters, []),
    effect: [Times, Times].map((attribute) => changes([[attribute]])[0]),
  }),
  rule(1074, skill(105), 'Burns for a share of full health', changeFor(monsters, [MaxHp], debuff(401))),
  rule(1276, skill(105), 'Burns for a share of full health', changeFor(monsters, [MaxHp], debuff(401))),
  rule(1075, skill(105), 'The ball bounces on', { target: { type: '3002', target: monsters } }),
  rule(1277, skill(105), 'The ball bounces on', { target: { type: '3002', target: monsters } }),
  rule(1076, skill(110), 'An ice storm every so many hits', changeFor(undefined, [Times, Waves])),
  rule(1077, skill(115), 'Hits send out a lightning chain', changeFor(monsters, [Bounces])),
  rule(1078, skill(115), 'Kills shorten every cooldown', changeFor(everySkill, [CooldownLeft])),
  rule(1079, skill(115), 'Wider and stronger strikes', change([Radius, AreaDamage])),
  rule(1080, skill(115), 'Area damage every so many hits', changeFor(monsters, [Times, Waves])),
  rule(1081, skill(115), 'Damage and paralysis up', change([Damage, Duration])),
  rule(1082, skill(127), 'Hits may stun', changeFor(monsters, [Chance], { ...chance(100), ...debuff(407) })),
  rule(
    1083,
    skill(127),
    'More pulses, and a stun at the end',
    changeFor(monsters, [Times, Duration], debuff(407)),
  ),
  rule(1084, skill(127), 'More pulses', change([Times])),
  rule(1085, skill(127), 'One beam more, weaker each', change([Times, Damage])),
  rule(1086, skill(127), 'A ray sweep every so many casts', change([Casts, Damage])),
  rule(1087, skill(127), 'Shorter cooldown', change([[Cooldown, perMille(-100)]])),
  rule(1088, skill(133), 'Kills lengthen the laser', change([Duration])),
  rule(1089, skill(133), 'The laser lasts longer', change([Duration])),
  rule(1090, skill(133), 'Refracts on frozen monsters', change([Chance], chance(200))),
  rule(1091, skill(133), 'Shorter cooldown', change([[Cooldown, perMille(-100)]])),
  rule(
    1092,
    skill(137),
    'Freezes in spite of resistance',
    changeFor(monsters, [Chance], { ...chance(100), ...debuff(410) }),
  ),
  rule(1093, skill(137), 'Back sooner after hitting one monster only', change([CooldownLeft])),
  rule(1094, skill(137), 'Wider and stronger frost', change([Damage, Radius])),
  rule(1095, skill(141), 'More bounces', change([Bounces])),
  rule(1096, skill(141), 'Kills leave a field', changeFor(monsters, [Duration], debuff(306))),
  rule(1097, skill(141), 'Hits set on fire', changeFor(monsters, [Duration], debuff(401))),
  rule(1098, skill(149), 'Kills lengthen the tornado', change([Duration])),
  rule(1099, skill(149), 'Damage and pull up', change([Damage, Pierce])),
  rule(
    1100,
    skill(149),
    'Burning monsters lose a share of full health',
    changeFor({ type: '113404' }, [MaxHp], debuff(415)),
  ),
  rule(1101, skill(157), 'Hits harder and throws back', change([Damage, Knockback])),
  rule(1102, skill(157), 'Pierces more', change([Times])),
  rule(1103, skill(157), 'Lightning vortices every so many hits', change([Times, Waves])),
  rule(1104, skill(146), 'Small meteors every so many hits', change([Times, Waves])),
  rule(1105, skill(152), 'Reaches farther in a narrower, stronger net', change([Reach, Damage, Radius])),
  rule(1106, skill(164), 'The ball splits after a while', {
    ...change([], { debuff: { type: '420', attr: '1703', value: '1|4' } }),
    effect: [{ index: '2', type: '3030', attr: String(Damage), value: perMille(200) }],
  }),
  rule(1107, skill(121), 'Hits harder and throws back', change([Damage, Knockback])),
  rule(1108, skill(121), 'Hits harder and slows longer', change([Damage], debuff(406))),
  rule(1109, skill(121), 'Shorter cooldown', change([Cooldown])),
  rule(1110, skill(121), 'Tanks when monsters come close', change([Cooldown])),
  rule(1111, wall, 'Blows at the wall lose points', change([Shelter])),
  rule(1112, wall, 'Fire at the foot of the wall', change([Times, Damage])),
  rule(1113, hero, 'Starts with one more skill', change([Damage], learn(154))),
];

/**
 * The order fixes the ids of the skin rules, two per skill. The fifteen skills fill 1114 to 1143,
 * and a sixteenth would run into 1144, where the wall's rules begin.
 */
const skinSkills = [101, 105, 110, 115, 157, 121, 133, 146, 154, 127, 141, 137, 149, 152, 164];

/**
 * Skill 105, at index 1, gets 1116 for its special effect and 1117 for its damage. Neither has
 * effects here, only a name and a target.
 */
const ofSkins: readonly Rule[] = skinSkills.flatMap((id, i) => [
  rule(1114 + 2 * i, skill(id), 'A special effect on the skill'),
  rule(1115 + 2 * i, skill(id), 'Damage of the skill up'),
]);

/**
 * The names take the ids 1144 to 1158 by position, so a new one belongs at the end. These rules
 * have an empty target, no effects and no condition.
 */
const ofTheWall: readonly Rule[] = [
  'Whoever strikes the wall is struck back',
  'Counter damage up',
  'Throws missiles back',
  'Lays a mine every so many seconds',
  'Mine damage up',
  'May take no damage',
  'Paralyzes attackers',
  'Throws attackers back',
  'Throws them back farther',
  'Arcane sweeps when monsters reach the wall',
  'Siege tanks when monsters reach the wall',
  'Frost swords when monsters reach the wall',
  'Lightning nets when monsters reach the wall',
  'Iron bombs when monsters reach the wall',
  'Whirlwinds when monsters reach the wall',
].map((name, i) => rule(1144 + i, {}, name));

/**
 * A target that occurs twice in a run gets two ids: 1286 and 1287 are both for skill 152. The runs
 * from 10101 and 1301 follow the order of `skillIds`, so reordering that array elsewhere moves ids
 * here. The other runs list their skills themselves, and not in one common order: from 1201 on,
 * skill 110 comes before 105, but from 15001 on it comes after.
 */
const ofGear: readonly Rule[] = [
  ...run(10101, skillIds.map(skill), byTable),
  ...run(
    1201,
    [101, 110, 105, 115, 121, 127, 133, 141, 149, 152, 154, 157, 164].map(skill),
    'Damage of the skill up',
    damageUp,
  ),
  ...run(1301, skillIds.map(skill), 'Damage of the skill up'),
  ...run(14001, [1, 2, 3, 4, 5, 6].map(series), 'Attack of the series up'),
  ...run(14101, [1, 2, 3, 4, 5, 6].map(series), 'Damage of the series up'),
  ...run(
    15001,
    [101, 105, 110, 115, 157, 121, 127, 133, 137, 141, 146, 149, 152, 154, 164].map(skill),
    'Starts with the skill',
  ),
  rule(1266, series(5), 'Critical damage of wind skills varies'),
  rule(1267, series(6), 'Physical damage up for every share of wall health lost'),
  ...run(1274, [skill(101), skill(101)], 'One missile more'),
  rule(
    1278,
    skill(149),
    'Burning monsters lose a share of full health',
    changeFor(monsters, [MaxHp], debuff(415)),
  ),
  ...run(1241, [110, 115].map(skill), byTable),
  ...run(1262, [1, 2, 3, 4].map(series), 'Attack of the series up'),
  rule(1239, skill(149), 'Kills lengthen the tornado', change([Duration])),
  ...run(1283, [157, 157].map(skill), byTable),
  ...run(1286, [152, 152, 154, 154, 164].map(skill), byTable),
  ...run(1256, [110, 110].map(skill), 'Damage of the skill up'),
  rule(1240, skill(110), 'May freeze once more'),
  rule(1260, skill(146), 'Damage to frozen monsters up'),
  rule(1269, wall, 'Tougher wall', tougherWall),
  rule(21052, wall, 'Tougher wall', tougherWall),
  ...run(
    10201,
    Array.from({ length: 15 }, () => everySkill),
    byTable,
  ),
];

/** Trigger conditions (battle codes), each with the rules it triggers. */
const moments: readonly [object, readonly number[]][] = [
  [{ type: '2001' }, [1054]],
  [
    { type: '2002' },
    [
      ...[
        1024, 1025, 1027, 1028, 1029, 1030, 1031, 1032, 1065, 1066, 1070, 1074, 1075, 1076, 1077, 1080, 1082,
      ],
      ...[1083, 1085, 1090, 1092, 1097, 1100, 1103, 1104, 1276, 1277, 1278],
    ],
  ],
  [{ type: '2002', attr: '1703', value: '24' }, [1068]],
  [{ type: '2002', attr: '1703', value: '12' }, [1073]],
  [{ type: '2003' }, [1112]],
  [{ type: '200301' }, [1060, 1061]],
  [{ type: '2004' }, [1093]],
  [
    { type: '2005' },
    [
      ...[1022, 1033, 1036, 1037, 1038, 1040, 1041, 1042, 1043, 1044, 1045, 1046, 1047, 1048, 1049, 1050],
      ...[1051, 1113],
    ],
  ],
  [{ type: '2006', attr: '1002', operation: { type: '200602', value: '2|1' } }, [1055, 1056, 1057]],
  [[{ type: '2006', attr: '1002', operation: { type: '200601', compare: '2', value: '2|300' } }], [1059]],
  [{ type: '2007' }, [1058]],
  [{ type: '2008' }, [1078, 1088, 1096, 1098, 1239]],
  [{ type: '2009', attr: '1702', value: '8' }, [1086]],
  [{ type: '2010', attr: '1303', value: '2000' }, [1106]],
];

/**
 * The generated part covers 1040 to 1062 without a gap. This set is kept apart from `moments`, so
 * giving a rule a condition there does not change its timing; a new rule may need an entry in
 * both.
 */
const duringBattle = new Set([
  ...[1017, 1018, 1022, 1024, 1025, 1027, 1028, 1029, 1030, 1031, 1032, 1033, 1034, 1035, 1036, 1037, 1038],
  ...Array.from({ length: 23 }, (_, i) => 1040 + i),
  ...[1068, 1070, 1072, 1073, 1074, 1075, 1076, 1077, 1078, 1080, 1085, 1086, 1088, 1090, 1092, 1093, 1096],
  ...[1097, 1098, 1100, 1103, 1104, 1106, 1112, 1113, 1239, 1269, 1276, 1277, 1278, 21052],
]);
/**
 * Looked up before `duringBattle`, so an id in both sets would count as one of these.
 */
const onHit = new Set([1065, 1066, 1067]);

function conditionsOf(id: number): object[] {
  // Gives this rule one empty condition, which differs from the empty list of a rule without a
  // moment.
  if (id === 1087) return [{}];
  // Takes the first entry that lists the id. A rule put under two moments would get only the
  // earlier one.
  const moment = moments.find(([, ids]) => ids.includes(id));
  // Rule 1068 gets [{ target: { type: '2002', attr: '1703', value: '24' } }]. For rule 1059 the
  // target is itself an array, as `moments` holds it.
  return moment ? [{ target: moment[0] }] : [];
}

/**
 * Rule 1065 gives '1001', rule 1054 gives '101', and a rule in neither set, such as 1001, falls
 * back to '100'.
 */
const timingOf = (id: number): string => (onHit.has(id) ? '1001' : duringBattle.has(id) ? '101' : '100');

/** The rules that gear, heroes, outfits and the wall activate in battle. Every scalar is a string. */
export default {
  triggers: {
    index: [...general, ...ofSkills, ...ofSkins, ...ofTheWall, ...ofGear].map(
      ({ id, name, target, effects }) => ({
        id: String(id),
        name,
        desc: '',
        effective_timing: timingOf(id),
        target,
        conditions: conditionsOf(id),
        effects,
      }),
    ),
  },
};
