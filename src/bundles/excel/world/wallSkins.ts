import { type Text, text } from '#bundles/excel/table';

export const lastWallSkinStar = 5;

/** A look of the wall. Owning it adds health. Wearing it also adds defence, and casts its skill in battle. */
export interface WallSkin {
  id: string;
  name: Text;
  quality: number;
  /** Its rows in "WallSkinSkill" are named after it. */
  skill: string;
  skillName: Text;
  cast: SkinCast;
}

/** What an attacked wall casts. Each range holds the values at the first and at the last star. */
interface SkinCast {
  /** Has the places {val1}, {val3} and {cd}, in this order, for `count`, `seconds` and `cooldown`. */
  about(strength: number, count: number): Text;
  /** What a hit inflicts: a row of "SkillDebuff". */
  debuff: number;
  /** Of the debuff: in percent, or in steps of 20 for a push. */
  strength?: Range;
  seconds?: Range;
  count: Range;
  cooldown: Range;
  /** In percent of what the hero's skill of this kind deals. */
  damage: Range;
}

type Range = readonly [first: number, last: number];

const several = (count: number, one: string, many: string) => `{val1} ${count === 1 ? one : many}`;

const skins: readonly (readonly [name: Text, quality: number, skillName: Text, cast: SkinCast])[] = [
  [
    text('奥术之墙', 'Arcane Wall'),
    4,
    text('符文射线', 'Rune Rays'),
    {
      about: (percent, count) =>
        text(
          `{val1}道射线扫射攻城的敌人，使其{val3}秒内受伤+${percent}%，每{cd}秒一次。`,
          `${several(count, 'ray sweeps', 'rays sweep')} attackers, who take ${percent}% more damage for {val3} s, every {cd} s.`,
        ),
      debuff: 408,
      strength: [20, 40],
      seconds: [3, 5],
      count: [1, 2],
      cooldown: [30, 22],
      damage: [90, 105],
    },
  ],
  [
    text('钢铁之墙', 'Steel Wall'),
    4,
    text('铁甲战车', 'Iron Tanks'),
    {
      about: (_, count) =>
        text(
          '{val1}排战车碾过攻城的敌人，使其燃烧{val3}秒，每{cd}秒一次。',
          `${several(count, 'row of tanks sets', 'rows of tanks set')} attackers on fire for {val3} s, every {cd} s.`,
        ),
      debuff: 401,
      seconds: [3, 5],
      count: [1, 2],
      cooldown: [30, 22],
      damage: [20, 25],
    },
  ],
  [
    text('寒冰之墙', 'Ice Wall'),
    5,
    text('寒冰之剑', 'Swords of Ice'),
    {
      about: (_, count) =>
        text(
          '{val1}排冰剑击退攻城的敌人，每{cd}秒一次。',
          `${several(count, 'row of swords throws', 'rows of swords throw')} attackers back, every {cd} s.`,
        ),
      debuff: 402,
      strength: [6, 10],
      count: [1, 2],
      cooldown: [30, 22],
      damage: [32, 45],
    },
  ],
  [
    text('雷霆之墙', 'Thunder Wall'),
    5,
    text('雷霆之网', 'Nets of Thunder'),
    {
      about: (_, count) =>
        text(
          '{val1}张电网麻痹攻城的敌人{val3}秒，每{cd}秒一次。',
          `${several(count, 'net paralyzes', 'nets paralyze')} attackers for {val3} s, every {cd} s.`,
        ),
      debuff: 405,
      seconds: [1, 2],
      count: [1, 2],
      cooldown: [45, 34],
      damage: [100, 100],
    },
  ],
  [
    text('爆炎之墙', 'Blazing Wall'),
    6,
    text('爆炎飞弹', 'Fire Bombs'),
    {
      about: () =>
        text(
          '{val1}枚炸弹眩晕攻城的敌人{val3}秒，每{cd}秒一次。',
          '{val1} bombs stun attackers for {val3} s, every {cd} s.',
        ),
      debuff: 407,
      seconds: [1, 2],
      count: [3, 6],
      cooldown: [30, 22],
      damage: [75, 85],
    },
  ],
  [
    text('风暴之墙', 'Storm Wall'),
    6,
    text('风暴之怒', 'Fury of the Storm'),
    {
      about: (percent, count) =>
        text(
          `{val1}排旋风使攻城的敌人{val3}秒内攻击-${percent}%，每{cd}秒一次。`,
          `${several(count, 'row of whirlwinds makes', 'rows of whirlwinds make')} attackers ${percent}% weaker for {val3} s, every {cd} s.`,
        ),
      debuff: 332,
      strength: [20, 40],
      seconds: [3, 5],
      count: [1, 2],
      cooldown: [30, 22],
      damage: [60, 75],
    },
  ],
];

export const wallSkins: readonly WallSkin[] = skins.map(([name, quality, skillName, cast], i) => ({
  id: `wallskin${i + 1}`,
  name,
  quality,
  skill: `wss${1001 + i}`,
  skillName,
  cast,
}));

/** The table's first row is the look of a wall that wears no skin. It adds nothing, and nobody owns it. */
export const plainWall = { id: 'wallskin0', name: text('石墙', 'Stone Wall'), quality: 1 };

export const healthOf = ({ quality }: WallSkin, star: number): number => 200 * (quality - 3) * star;

/** In percent. */
export const defenceOf = ({ quality }: WallSkin, star: number): number => (quality - 2) * star;

export const atStar = ([first, last]: Range, star: number): number =>
  Math.round(first + ((last - first) * (star - 1)) / (lastWallSkinStar - 1));
