import { electricNet } from '#bundles/excel/skills/electricNet';
import { type Text, text } from '#bundles/excel/table';

export const lastWallSkillLevel = 10;

/** A wall skill. Those with a button are aimed by the player; the others trigger automatically. */
export interface WallSkill {
  id: string;
  name: Text;
  /** {val1} to {val10} are the values at the current level, and {cooldown} is its cooldown in seconds. */
  about: Text;
  hasButton: boolean;
  quality: 3 | 4 | 5 | 6;
  /** Seconds per charge. */
  cooldown: number;
  /** Maximum charges. */
  charges?: number;
  /** How far up the field it can be placed. */
  reach?: number;
  /** Each value at the first and at the last level. */
  values: readonly (readonly [first: number, last: number])[];
}

/** The item id of the skill's card. */
export const cardOf = (skill: string): string => skill.replace('wallskill', 'WS_card_');

/** The item id of the fragments that upgrade the skill. */
export const pieceOf = (skill: string): string => skill.replace('wallskill', 'WS_piece_');

const same = (value: number) => [value, value] as const;

/** Seconds that a buried device waits for an enemy: long enough for the next waves to find it. */
const PATIENCE = same(120);

/** What a net of the first level deals with each pulse, as a multiple of the attack that it is given. */
const NET_DAMAGE = 1.05 * electricNet.damage;

export const wallSkills: readonly WallSkill[] = [
  {
    id: 'wallskill1302',
    name: text('炸药包', 'Blast Charge'),
    about: text(
      '埋下炸药，地面敌人踩中后造成{val6}倍攻击的伤害，并留下{val4}秒火海。',
      'Goes off when an enemy walks on it: {val6}x your attack, and fire for {val4} s.',
    ),
    hasButton: true,
    quality: 3,
    cooldown: 14,
    charges: 3,
    reach: 1100,
    values: [PATIENCE, same(70), [200, 280], [4, 7], same(0.5), [5, 14], [0.5, 1.4]],
  },
  {
    id: 'wallskill1301',
    name: text('寒冰陷阱', 'Ice Trap'),
    about: text(
      '踩中后结冰{val4}秒，使敌人减速{val5}%。',
      'Spreads ice underfoot that slows enemies by {val5}% for {val4} s.',
    ),
    hasButton: true,
    quality: 3,
    cooldown: 16,
    charges: 2,
    reach: 1100,
    values: [PATIENCE, same(70), [220, 300], [7, 11], [40, 65]],
  },
  {
    id: 'wallskill2301',
    name: text('火药桶', 'Powder Barrel'),
    about: text(
      '放下火药桶，敌人靠近时爆炸，造成{val4}倍攻击的伤害。',
      'Explodes when enemies come near, dealing {val4}x your attack.',
    ),
    hasButton: true,
    quality: 3,
    cooldown: 12,
    charges: 3,
    reach: 1100,
    values: [PATIENCE, same(70), [220, 300], [2.5, 8]],
  },
  {
    id: 'wallskill1401',
    name: text('嘲讽旗帜', 'Taunting Flag'),
    about: text(
      '插下旗帜，{val1}秒内吸引附近的敌人。',
      'Plants a flag that lures nearby enemies for {val1} s.',
    ),
    hasButton: true,
    quality: 4,
    cooldown: 24,
    charges: 1,
    reach: 1100,
    values: [
      [4, 8.5],
      [260, 360],
    ],
  },
  {
    id: 'wallskill1501',
    name: text('传送门', 'Trick Door'),
    about: text('{val1}秒内把走进门的敌人送回远处。', 'For {val1} s, enemies that enter are sent far back.'),
    hasButton: true,
    quality: 5,
    cooldown: 26,
    charges: 1,
    reach: 1000,
    values: [
      [5, 9.5],
      [300, 600],
    ],
  },
  {
    id: 'wallskill1601',
    name: text('哥布林炸弹', 'Goblin Bomb'),
    about: text(
      '5秒后造成{val2}倍攻击的伤害，并引爆连线的炸弹，连锁最高{val4}倍。',
      'Deals {val2}x your attack after 5 s. Linked bombs raise it to as much as {val4}x.',
    ),
    hasButton: true,
    quality: 6,
    cooldown: 12,
    charges: 4,
    reach: 1100,
    values: [
      [160, 220],
      [7, 18],
      [9, 25],
      [12, 33],
    ],
  },
  {
    id: 'wallskill2302',
    name: text('反击尖刺', 'Spiked Wall'),
    about: text(
      '近战敌人攻击城墙时有{val1}%概率受到反击。',
      '{val1}% chance to strike back at melee enemies that hit the wall.',
    ),
    hasButton: false,
    quality: 3,
    cooldown: 10,
    values: [
      [20, 50],
      [20, 60],
    ],
  },
  {
    id: 'wallskill2401',
    name: text('反射护壁', 'Mirror Wall'),
    about: text('有{val1}%概率弹回射向城墙的飞弹。', '{val1}% chance to reflect missiles that hit the wall.'),
    hasButton: false,
    quality: 4,
    cooldown: 10,
    values: [
      [20, 60],
      [2, 8],
    ],
  },
  {
    id: 'wallskill2402',
    name: text('地雷阵', 'Minefield'),
    about: text(
      '每{cooldown}秒在战场上埋下一排地雷，每颗造成{val1}倍攻击的伤害。',
      'Lays a row of mines across the field every {cooldown} s. Each deals {val1}x your attack.',
    ),
    hasButton: false,
    quality: 4,
    cooldown: 12,
    values: [[2, 5]],
  },
  {
    id: 'wallskill2501',
    name: text('圣光壁垒', 'Blessed Stones'),
    about: text('城墙有{val1}%概率不受伤害。', '{val1}% chance that an attack does the wall no harm.'),
    hasButton: false,
    quality: 5,
    cooldown: 10,
    values: [[6, 20]],
  },
  {
    id: 'wallskill2601',
    name: text('奥术扫射', 'Arcane Sweep'),
    about: text(
      '敌人抵达城墙后，每{cooldown}秒射出{val1}道扫射激光。',
      'Sweeps enemies at the wall with {val1|a ray|# rays} every {cooldown} s.',
    ),
    hasButton: false,
    quality: 6,
    cooldown: 14,
    values: [
      [1, 3],
      [3, 5],
      [0.8, 2],
      [0.2, 0.4],
    ],
  },
  {
    id: 'wallskill3301',
    name: text('攻城战车', 'Siege Tanks'),
    about: text(
      '敌人抵达城墙时冲出{val1}辆燃烧的战车。',
      'Sends out {val1|a burning tank|# burning tanks} when enemies reach the wall.',
    ),
    hasButton: false,
    quality: 3,
    cooldown: 16,
    charges: 2,
    values: [[1, 3], [3, 5], [0.8, 2.4], [0.3, 0.8], same(1), same(1)],
  },
  {
    id: 'wallskill3401',
    name: text('霜剑', 'Frost Swords'),
    about: text(
      '敌人抵达城墙时升起一排霜剑，将其击退。冷却{cooldown}秒。',
      'A row of frozen swords throws enemies back from the wall, every {cooldown} s.',
    ),
    hasButton: false,
    quality: 4,
    cooldown: 5,
    charges: 3,
    // The hero's own frostbite deals the first value once the swords have risen, so it grows with the spell.
    values: [
      [0.22, 0.7],
      [200, 350],
    ],
  },
  {
    id: 'wallskill3402',
    name: text('雷网', 'Thunder Net'),
    about: text(
      '敌人抵达城墙时撒下电网，麻痹并每秒造成{val6}倍攻击的伤害。',
      'A net paralyzes enemies at the wall and shocks them for {val6}x your attack a second.',
    ),
    hasButton: false,
    quality: 4,
    cooldown: 18,
    charges: 1,
    values: [[1, 3], [0.6 / NET_DAMAGE, 1.6 / NET_DAMAGE], same(1), same(0), [1, 2], [0.6, 1.6]],
  },
  {
    id: 'wallskill3501',
    name: text('磁铁炸弹', 'Iron Bombs'),
    about: text(
      '敌人抵达城墙时投下{val5}枚炸弹，眩晕{val1}秒。',
      '{val5} bombs drop on enemies at the wall and stun for {val1} s.',
    ),
    hasButton: false,
    quality: 5,
    cooldown: 10,
    charges: 2,
    // The fires of the hero's own grenades deal the second value once a bomb has been thrown, so it grows with them.
    values: [[2, 3], [0.65, 1.55], same(120), same(0), [4, 9]],
  },
  {
    id: 'wallskill3601',
    name: text('守城飓风', 'Guardian Wind'),
    about: text(
      '敌人抵达城墙后，每{cooldown}秒刮起{val1}排旋风。',
      'Sends {val1|a row|# rows} of whirlwinds at enemies at the wall every {cooldown} s.',
    ),
    hasButton: false,
    quality: 6,
    cooldown: 16,
    values: [
      [1, 3],
      [1, 3],
      [3, 5],
      [0.5, 1.5],
      [0.2, 0.4],
    ],
  },
];
