import { type Text, text } from '#bundles/excel/table';
import { seriesNames } from '#bundles/excel/world/series';
import { skillName } from '#bundles/excel/world/skillNames';

/** The families by which the bag sorts gems. */
export const Family = {
  Ice: 1,
  Fire: 2,
  Electricity: 3,
  Wind: 4,
  Ray: 5,
  Physics: 6,
  Arcane: 7,
  Skill: 8,
  Other: 9,
} as const;

export interface Gem {
  /** The battle looks up a gem's effect by this id. */
  id: number;
  family: number;
  /** Prefixed to the name of the slot that the gem fits. */
  name: Text;
  about: Text;
  /** Equipment slots that the gem can be made for. */
  fits: readonly number[];
  /**
   * The values {X} and {Y} by quality, starting at 1. The gem doesn't exist at qualities without an entry.
   */
  values: readonly (string | undefined)[];
  /** Adds or replaces a starting skill. A slot can hold only one such gem. */
  startsWith?: boolean;
}

const { Ice, Fire, Electricity, Wind, Ray, Physics, Arcane, Skill, Other } = Family;

const offence = [1, 4, 5];
const defence = [2, 3, 6];
const everywhere = [1, 2, 3, 4, 5, 6];

/** Values in thousandths by quality, as a multiple of a plain damage gem's. */
const share = (factor: number, least = 1): (string | undefined)[] =>
  [10, 16, 25, 40, 60, 90, 130, 180].map((value, i) =>
    i + 1 < least ? undefined : String(Math.round(value * factor)),
  );

/** Values starting at the given quality. */
const from = (quality: number, ...values: (string | number)[]): (string | undefined)[] => [
  ...new Array<undefined>(quality - 1).fill(undefined),
  ...values.map(String),
];

function gem(
  id: number,
  family: number,
  name: [cn: string, en: string],
  about: [cn: string, en: string],
  fits: readonly number[],
  values: readonly (string | undefined)[],
  startsWith?: boolean,
): Gem {
  return {
    id,
    family,
    name: text(`${name[0]}·`, `${name[1]} `),
    about: text(...about),
    fits,
    values,
    startsWith,
  };
}

/** Damage of one series, by series number. */
const seriesGems = (
  [
    [6005, Arcane],
    [6002, Fire],
    [6001, Ice],
    [6003, Electricity],
    [6004, Wind],
    [6006, Physics],
  ] as const
).map(([id, family], i) => {
  const { cn, en } = seriesNames[i]!;
  return gem(
    id,
    family,
    [cn, en],
    [`${cn}技能伤害+{X}%`, `${en} skills deal {X}% more damage`],
    everywhere,
    share(1),
  );
});

/** Damage of one skill: gem, skill, family. */
const skillGems = (
  [
    [6201, 101, Arcane],
    [6203, 105, Fire],
    [6202, 110, Ice],
    [6204, 115, Electricity],
    [6205, 121, Physics],
    [6206, 127, Ray],
    [6207, 133, Ray],
    [6011, 137, Ice],
    [6208, 141, Electricity],
    [6012, 146, Fire],
    [6209, 149, Wind],
    [6210, 152, Electricity],
    [6211, 154, Physics],
    [6212, 157, Wind],
    [6213, 164, Electricity],
  ] as const
).map(([id, skill, family]) => {
  const { cn, en } = skillName(skill);
  return gem(id, family, [cn, en], [`${cn}伤害+{X}%`, `${en} deals {X}% more damage`], offence, share(1.6));
});

/** Gems that add a skill to the battle, at reduced damage. */
const learningGems = (
  [
    [5013, 149],
    [5014, 121],
    [5015, 152],
    [5016, 164],
    [5017, 146],
    [5018, 154],
    [5019, 133],
    [5020, 127],
    [5021, 137],
    [5022, 141],
  ] as const
).map(([id, skill]) => {
  const { cn, en } = skillName(skill);
  const about: [string, string] = [
    `开局习得${cn}，但其伤害-{X}%`,
    `Start with ${en}, which deals {X}% less damage`,
  ];
  return gem(id, Skill, [cn, en], about, [4], from(5, 400, 300, 200, 100), true);
});

/** Gems that replace the first skill. */
const replacingGems = (
  [
    [5009, 105],
    [5010, 110],
    [5011, 115],
    [5012, 157],
  ] as const
).map(([id, skill]) => {
  const { cn, en } = skillName(skill);
  const first = skillName(101);
  const about: [string, string] = [
    `初始技能由${first.cn}变为${cn}，其伤害-{X}%`,
    `Start with ${en} in place of ${first.en}; it deals {X}% less damage`,
  ];
  return gem(
    id,
    Skill,
    [cn, en],
    about,
    [1],
    from(4, '300/300', '240/240', '180/180', '120/120', '60/60'),
    true,
  );
});

export const gems: readonly Gem[] = [
  ...seriesGems,
  ...skillGems,
  ...learningGems,
  ...replacingGems,
  gem(
    6214,
    Other,
    ['力量', 'Might'],
    ['攻击力+{X}', 'Attack +{X}'],
    everywhere,
    from(1, 2, 5, 10, 20, 40, 80, 160, 300),
  ),
  gem(
    6008,
    Other,
    ['全能', 'Mastery'],
    ['所有技能伤害+{X}%', 'All skills deal {X}% more damage'],
    [4, 5],
    share(0.6, 3),
  ),
  gem(5002, Other, ['锋锐', 'Keen'], ['暴击率+{X}%', 'Critical rate +{X}%'], offence, share(0.5)),
  gem(5004, Other, ['致命', 'Deadly'], ['暴击伤害+{X}%', 'Critical damage +{X}%'], offence, share(1.5)),
  gem(
    5003,
    Other,
    ['迅捷', 'Swift'],
    ['所有技能冷却缩短{X}%', 'All skills recharge {X}% faster'],
    [3, 6],
    share(0.4, 2),
  ),
  gem(
    6009,
    Other,
    ['先声', 'Opening'],
    ['对血量高于70%的怪物伤害+{X}%', '{X}% more damage to monsters above 70% health'],
    offence,
    share(1.2),
  ),
  gem(
    6016,
    Other,
    ['乘危', 'Merciless'],
    ['对受负面状态影响的怪物伤害+{X}%', '{X}% more damage to weakened monsters'],
    offence,
    share(1.2),
  ),
  gem(
    6017,
    Other,
    ['斩首', 'Giant Slayer'],
    ['对精英和首领伤害+{X}%', '{X}% more damage to elites and bosses'],
    offence,
    share(1.4),
  ),
  gem(
    6014,
    Other,
    ['开门红', 'First Light'],
    ['对前5波怪物伤害+{X}%', '{X}% more damage in the first 5 waves'],
    offence,
    share(2),
  ),
  gem(
    6019,
    Other,
    ['赌徒', "Gambler's"],
    ['技能伤害在-20%到+{X}%之间随机浮动', 'Skill damage varies from -20% to +{X}%'],
    [5, 6],
    from(3, 300, 350, 420, 500, 600, 700),
  ),
  gem(
    6025,
    Other,
    ['博学', 'Scholar'],
    ['本局每学会1个技能，伤害+{X}%，最多4次', '{X}% more damage for each skill learned, up to 4'],
    [1, 5],
    share(0.4, 2),
  ),
  gem(
    6021,
    Other,
    ['破甲', 'Rending'],
    [
      '暴击时附加怪物最大血量{X}%的伤害，不超过攻击力的{Y}%',
      'Critical hits add {X}% of the maximum health, up to {Y}% of your attack',
    ],
    [4],
    from(4, '10/500', '15/700', '20/900', '30/1200', '40/1600'),
  ),
  gem(
    6024,
    Other,
    ['看破', 'Insight'],
    ['{X}%几率无视怪物的减伤', '{X}% chance to ignore damage reduction'],
    offence,
    share(1.5, 2),
  ),
  gem(
    6026,
    Other,
    ['回响', 'Echo'],
    ['施放技能时有{X}%几率再施放一次', '{X}% chance to cast a skill once more'],
    [4],
    share(0.6, 4),
  ),
  gem(
    6027,
    Other,
    ['突袭', 'Ambush'],
    ['对满血怪物必定暴击', 'Hits on unhurt monsters are always critical'],
    [5],
    from(6, 1, 1, 1),
  ),
  gem(
    6028,
    Other,
    ['先机', 'Head Start'],
    ['开局额外选择1张技能卡', 'Pick one more card before the battle'],
    [1],
    from(6, 1, 1, 1),
  ),
  gem(6015, Other, ['疾风', 'Gust'], ['技能飞行速度+{X}%', 'Projectiles fly {X}% faster'], [3], share(1.5)),
  gem(
    6010,
    Other,
    ['纠缠', 'Lingering'],
    ['怪物负面状态持续时间+{X}%', 'Weakening effects last {X}% longer'],
    defence,
    share(1.5),
  ),
  gem(
    6018,
    Other,
    ['穿透', 'Piercing'],
    ['穿透类技能穿透数+{X}', 'Piercing skills: pierce +{X}'],
    [4],
    from(3, 1, 1, 2, 2, 3, 4),
  ),
  gem(
    6044,
    Other,
    ['坚壁', 'Bulwark'],
    ['城墙血量+{X}，每次受到的伤害-{Y}', 'Wall health +{X}, {Y} less damage from each hit'],
    defence,
    from(1, '100/1', '200/2', '400/3', '700/5', '1200/8', '2000/12', '3200/18', '5000/25'),
  ),
  gem(
    6215,
    Other,
    ['护盾', 'Ward'],
    ['城墙护盾+{X}', 'Wall shield +{X}'],
    defence,
    from(1, 80, 160, 320, 560, 950, 1600, 2600, 4000),
  ),
  gem(
    6045,
    Other,
    ['反震', 'Recoil'],
    [
      '抵挡前{X}次攻击，并反击攻击力{Y}%的伤害',
      'Blocks the first {X} hits and strikes back with {Y}% of your attack',
    ],
    [2],
    from(3, '2/1000', '3/1500', '4/2000', '6/2500', '8/3000', '10/4000'),
  ),
  gem(
    6046,
    Other,
    ['死守', 'Last Line'],
    ['对城墙附近的怪物伤害+{X}%', '{X}% more damage to monsters near the wall'],
    [2, 3],
    share(1.4),
  ),
  gem(
    6050,
    Other,
    ['庇佑', 'Sanctuary'],
    [
      '城墙血量首次低于25%时，免疫伤害{X}秒',
      'The wall takes no damage for {X} s when it first falls below 25%',
    ],
    [2],
    from(4, 3000, 4000, 5000, 7000, 9000),
  ),
  gem(
    6051,
    Other,
    ['背水', 'Desperation'],
    ['城墙血量低于30%时伤害+{X}%', '{X}% more damage while the wall is below 30%'],
    defence,
    share(2.5, 2),
  ),
  gem(
    6052,
    Other,
    ['汲取', 'Leech'],
    ['每击败1个怪物，城墙恢复{X}点血量', 'Each kill restores {X} wall health'],
    [3, 6],
    from(1, 1, 2, 3, 5, 8, 12, 18, 26),
  ),
  gem(
    6053,
    Other,
    ['战利', 'Trophy'],
    ['击败精英或首领时，城墙恢复{X}%血量', 'Killing an elite or a boss restores {X}% wall health'],
    [3, 6],
    share(0.6, 2),
  ),
  gem(
    6054,
    Other,
    ['休整', 'Respite'],
    ['每完成1波，城墙恢复{X}%血量', 'Each finished wave restores {X}% wall health'],
    [2, 6],
    share(0.2, 3),
  ),
  gem(
    6048,
    Other,
    ['战车', 'Siege Cart'],
    ['城墙每损失15%血量，放出{X}排滚木', 'Rolling Log x{X} for every 15% of wall health lost'],
    [6],
    from(4, 1, 1, 2, 2, 3),
  ),
  gem(
    6057,
    Arcane,
    ['麻痹飞弹', 'Numbing Missiles'],
    ['奥术飞弹命中时{X}%几率麻痹怪物{Y}秒', 'Arcane Missiles: {X}% chance to paralyse for {Y} s'],
    [1],
    from(3, '80/400', '110/500', '150/600', '200/700', '250/800', '300/1000'),
  ),
  gem(
    6060,
    Arcane,
    ['暗影风暴', 'Shadow Storm'],
    ['奥术飞弹每命中{X}次，释放{Y}轮暗影风暴', 'Every {X} hits of Arcane Missiles: shadow storm x{Y}'],
    [4],
    from(5, '30/1', '26/1', '24/2', '20/2'),
  ),
  gem(
    6064,
    Fire,
    ['余烬', 'Embers'],
    ['火球命中后点燃怪物{X}秒', 'Fire Ball sets monsters on fire for {X} s'],
    [1],
    from(3, 1000, 1500, 2000, 2500, 3000, 4000),
  ),
  gem(
    6065,
    Fire,
    ['烈焰风暴', 'Fire Storm'],
    ['火球每命中{X}次，释放{Y}轮火焰风暴', 'Every {X} hits of Fire Ball: fire storm x{Y}'],
    [4],
    from(5, '16/1', '14/1', '12/2', '10/2'),
  ),
  gem(
    6068,
    Ice,
    ['冰风暴', 'Ice Storm'],
    ['冰锥术每命中{X}次，释放{Y}轮冰风暴', 'Every {X} hits of Ice Cone: ice storm x{Y}'],
    [4],
    from(5, '30/1', '26/1', '24/2', '20/2'),
  ),
  gem(
    6084,
    Ice,
    ['极寒', 'Deep Frost'],
    ['冰霜新星有{X}%几率无视抗性冰冻怪物', 'Frost Nova has a {X}% chance to freeze in spite of resistance'],
    [2, 5],
    share(1.8, 2),
  ),
  gem(
    6069,
    Electricity,
    ['连锁', 'Chained'],
    ['雷击命中时额外放出{X}道闪电链', 'Lightning Strike also releases Chain Lightning x{X}'],
    [4],
    from(5, 1, 1, 2, 2),
  ),
  gem(
    6070,
    Electricity,
    ['超载', 'Overload'],
    [
      '雷击击败怪物时，所有技能剩余冷却缩短{X}%',
      'Kills of Lightning Strike cut all running cooldowns by {X}%',
    ],
    [3, 5],
    share(0.8, 2),
  ),
  gem(
    6087,
    Electricity,
    ['弹射', 'Bouncing'],
    ['闪电链弹射次数+{X}', 'Chain Lightning: bounces +{X}'],
    [5],
    from(2, 1, 1, 2, 2, 3, 3, 4),
  ),
  gem(
    6079,
    Ray,
    ['快充', 'Fast Charge'],
    ['脉冲激光冷却缩短{X}%', 'Pulsed Laser recharges {X}% faster'],
    [3],
    share(1),
  ),
  gem(
    6081,
    Ray,
    ['长明', 'Long Beam'],
    ['聚焦激光持续时间+{X}%', 'Focusing Laser lasts {X}% longer'],
    [3],
    share(1.8),
  ),
  gem(
    6090,
    Wind,
    ['不息', 'Restless'],
    ['龙卷风击败怪物时，持续时间延长{X}秒', 'Each kill makes the Tornado last {X} s longer'],
    [6],
    from(3, 100, 150, 200, 300, 400, 500),
  ),
  gem(
    6093,
    Wind,
    ['强风', 'Strong Wind'],
    ['飓风术伤害+{X}%，击退距离+{Y}%', 'Hurricane deals {X}% more damage and pushes {Y}% farther'],
    [2, 6],
    from(2, '30/50', '50/80', '80/120', '120/160', '170/200', '230/250', '300/300'),
  ),
  gem(
    6099,
    Physics,
    ['重木', 'Heavy Log'],
    ['滚木伤害+{X}%，击退距离+{Y}%', 'Rolling Log deals {X}% more damage and pushes {Y}% farther'],
    [2, 6],
    from(2, '30/50', '50/80', '80/120', '120/160', '170/200', '230/250', '300/300'),
  ),
  gem(
    6101,
    Physics,
    ['勤工', 'Diligence'],
    ['滚木冷却缩短{X}%', 'Rolling Log recharges {X}% faster'],
    [3],
    share(1),
  ),
  gem(
    6096,
    Fire,
    ['流星雨', 'Meteor Shower'],
    ['陨石每命中{X}次，召来{Y}颗小陨石', 'Every {X} hits of Meteor call down {Y} little meteors'],
    [4],
    from(5, '12/3', '10/3', '9/4', '8/5'),
  ),
];
