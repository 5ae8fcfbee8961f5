/*
 * Lists the raid modifiers and flattens them into table rows. The first six follow one pattern and
 * come from a helper, while the others are written out, since their effects have nothing in
 * common. Each keeps its numbers in one array, which the final step spreads over the columns
 * `val1` to `val4`; the placeholders in the texts carry the same names. TeamRaidTaskList reads the
 * finished rows and makes a task of each, so a new modifier also adds a task and its points.
 */
import { type ColumnsOf, type Text, table, text } from '#bundles/excel/table';
import { seriesNames } from '#bundles/excel/world/series';

/**
 * The form in which a modifier is written here; the table splits `values` into columns and renames
 * the two texts.
 */
interface Rule {
  /**
   * Becomes the string `_id` of the row, which TeamRaidTaskList turns back into a number for its
   * task, so it has to stay numeric.
   */
  id: number;
  name: Text;
  /** The effect that helps the players. */
  boon: Text;
  /** The effect that helps the monsters. */
  bane: Text;
  /**
   * Position decides the column: the first number is `val1`, the fourth `val4`. Missing ones
   * become 0, and a fifth would be dropped. Units differ by modifier: `favour` uses thousandths,
   * while the others hold the seconds, percentages or counts that their texts show. With [12, 20],
   * "every {val1} s" stands for 12 s and "{val2}% less" for 20%.
   */
  values: readonly number[];
}

/**
 * Taken by position, so this must follow the order of `seriesNames`; a reordering there would put
 * the wrong names into the first six texts without an error.
 */
const [arcane, fire, ice, electric, wind, physical] = seriesNames;

/** Buffs one series and weakens two others. Values are in thousandths. */
function favour(id: number, name: Text, strong: Text, weak1: Text, weak2: Text): Rule {
  // The percentages in these texts are fixed and not read from `values`, so both must change
  // together: 500 thousandths is the +50%, and each 250 is the -25% of one weakened series. Only
  // the second weak name is lowercased, because the first opens the English sentence.
  return {
    id,
    name,
    boon: text(`${strong.cn}伤害+50%`, `${strong.en} damage +50%`),
    bane: text(`${weak1.cn}与${weak2.cn}伤害-25%`, `${weak1.en} and ${weak2.en.toLowerCase()} damage -25%`),
    values: [500, 250, 250],
  };
}

/**
 * The order here sets the `sort` of the matching raid tasks. Both texts of a modifier draw on the
 * same numbers: in 1008, `val1` is 6 and serves as the seconds between meteors and as the
 * percentage cut from damage. Some numbers appear in no text, such as the 0.3 of 1009, and 1021
 * pads with three zeros so that its 1 lands in `val4`.
 */
const rules: readonly Rule[] = [
  favour(1001, text('雷云', 'Thunderclouds'), electric, wind, physical),
  favour(1002, text('烈日', 'Blazing Sun'), fire, ice, arcane),
  favour(1003, text('寒流', 'Cold Snap'), ice, fire, arcane),
  favour(1004, text('大风', 'High Wind'), wind, electric, physical),
  favour(1005, text('魔潮', 'Arcane Tide'), arcane, physical, fire),
  favour(1006, text('坚石', 'Solid Ground'), physical, arcane, fire),
  {
    id: 1007,
    name: text('火球齐射', 'Wall of Fire'),
    boon: text('每{val1}秒放出一排火球', 'A row of fireballs every {val1} s'),
    bane: text('暴击伤害-{val2}%', 'Critical hits deal {val2}% less'),
    values: [12, 20],
  },
  {
    id: 1008,
    name: text('陨石雨', 'Meteor Rain'),
    boon: text('每{val1}秒落下陨石', 'Meteors fall every {val1} s'),
    bane: text(
      '敌人每次受伤后{val2}秒内减伤{val1}%，最多叠加10层',
      'Each hit cuts further damage by {val1}% for {val2} s, up to 10 times',
    ),
    values: [6, 3],
  },
  {
    id: 1009,
    name: text('扫射', 'Sweeping Light'),
    boon: text('每{val1}秒激光扫过战场', 'A laser sweeps the field every {val1} s'),
    bane: text('敌人残血时免疫伤害{val3}秒', 'Badly hurt enemies are untouchable for {val3} s'),
    values: [10, 0.3, 1],
  },
  {
    id: 1010,
    name: text('墓园', 'Graveyard'),
    boon: text(
      '飞行物加速{val1}%，多穿透1个敌人',
      'Projectiles fly {val1}% faster and pierce one more enemy',
    ),
    bane: text('敌人死后留下需击打{val2}次的墓碑', 'The dead leave gravestones that take {val2} hits'),
    values: [30, 5],
  },
  {
    id: 1011,
    name: text('电网', 'Live Wires'),
    boon: text('每{val1}秒撒下电磁网', 'An electric net every {val1} s'),
    bane: text('敌人受伤后加速{val3}%', 'Wounded enemies run {val3}% faster'),
    values: [12, 0.5, 40],
  },
  {
    id: 1012,
    name: text('极寒之地', 'Frozen Land'),
    boon: text('每{val1}秒爆发冰霜新星', 'A frost nova every {val1} s'),
    bane: text('敌人带有{val2}层护盾，死亡时庇护同伴', 'Enemies carry a {val2}-hit shield and pass one on'),
    values: [12, 1, 1],
  },
  {
    id: 1013,
    name: text('共伤', 'Shared Pain'),
    boon: text(
      '每{val1}秒所有敌人失去{val2}%血量',
      'Every {val1} s all enemies lose {val2}% of their health',
    ),
    bane: text('城墙同样失去{val2}%血量', 'The wall loses {val2}% as well'),
    values: [15, 3],
  },
  {
    id: 1014,
    name: text('急速', 'Haste'),
    boon: text('技能冷却加快{val1}%', 'Spells come back {val1}% faster'),
    bane: text('单次伤害不超过敌人血量的{val2}%', 'One hit takes at most {val2}% of full health'),
    values: [40, 35],
  },
  {
    id: 1015,
    name: text('汲取', 'Harvest'),
    boon: text('每击杀一个敌人，城墙恢复{val1}%血量', 'Every kill restores {val1}% of the wall'),
    bane: text('城墙每秒失去{val2}%血量', 'The wall loses {val2}% every second'),
    values: [1, 1],
  },
  {
    id: 1016,
    name: text('回响', 'Echoes'),
    boon: text('技能有{val1}%概率再次施放', '{val1}% chance that a spell is cast again'),
    bane: text('敌人有{val2}%概率闪避', 'Enemies dodge {val2}% of hits'),
    values: [25, 10],
  },
  {
    id: 1017,
    name: text('有备而来', 'Well Prepared'),
    boon: text('开战前多选{val1}张卡牌', '{val1} more card picks before the battle'),
    bane: text('敌人倒下后会重生一次', 'Enemies rise again once'),
    values: [3],
  },
  {
    id: 1018,
    name: text('冻伤', 'Frostbite'),
    boon: text('冰系技能造成可无限叠加的冻伤', 'Ice spells leave frostbite without limit'),
    bane: text('敌人免疫火系伤害与灼烧', 'Fire does enemies no harm'),
    values: [4],
  },
  {
    id: 1019,
    name: text('错乱空间', 'Broken Space'),
    boon: text('受伤的敌人有{val1}%概率被传送', '{val1}% chance that a hit sends an enemy elsewhere'),
    bane: text(
      '敌人免疫物理伤害，每{val2}秒集体传送',
      'Physical hits do no harm, and all jump every {val2} s',
    ),
    values: [5, 15],
  },
  {
    id: 1020,
    name: text('绵延', 'Lingering'),
    boon: text('负面状态延长{val1}%', 'Negative states last {val1}% longer'),
    bane: text('敌人受伤后每秒恢复{val2}%血量', 'Wounded enemies heal {val2}% every second'),
    values: [60, 0.3],
  },
  {
    id: 1021,
    name: text('永恒风暴', 'Endless Storm'),
    boon: text('巨大的龙卷风席卷全场', 'A great tornado roams the whole battle'),
    bane: text('技能伤害忽高忽低', 'Spell damage goes up and down'),
    values: [0, 0, 0, 1],
  },
  {
    id: 1022,
    name: text('束缚', 'Shackles'),
    boon: text('所有技能使敌人减速{val1}%，持续{val2}秒', 'Every spell slows by {val1}% for {val2} s'),
    bane: text('敌人免疫冰冻、麻痹与眩晕', "Enemies can't be frozen, paralyzed or stunned"),
    values: [30, 2],
  },
  {
    id: 1023,
    name: text('浓雾', 'Thick Fog'),
    boon: text('远程敌人对城墙的伤害-{val1}%', 'Ranged enemies hurt the wall {val1}% less'),
    bane: text('技能攻击距离-{val2}%', 'Spells reach {val2}% less far'),
    values: [60, 20],
  },
];

/** Raid modifiers, each with an upside and a downside. */
const teamRaidBuffTable = table(
  'TeamRaidBuff',
  rules.map(({ id, name, boon, bane, values }) => ({
    _id: String(id),
    name,
    buffdesc: boon,
    debuffdesc: bane,
    val1: values[0] ?? 0,
    val2: values[1] ?? 0,
    val3: values[2] ?? 0,
    val4: values[3] ?? 0,
  })),
);

/**
 * TeamRaidTaskList imports this and goes through its `rows`.
 */
export default teamRaidBuffTable;

/**
 * Merges the row type into the shared interface; it exists only for the type checker and leaves
 * nothing at run time.
 */
declare module '#main/tables/store/Tables' {
  interface Tables {
    TeamRaidBuff: ColumnsOf<typeof teamRaidBuffTable>;
  }
}
