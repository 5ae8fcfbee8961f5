import { type ColumnsOf, curve, type Text, table, text } from '#bundles/excel/table';

/** Placeholders are filled from the left with the count, the effect's duration and the cooldown. */
const skills: readonly [battleSkill: number, about: Text, effect: string][] = [
  [
    127,
    text(
      '射出{val1}道扫射激光，易伤{val3}秒，冷却{cd}秒',
      '{val1} sweeping rays, weak for {val3} s, every {cd} s',
    ),
    '408',
  ],
  [
    121,
    text(
      '冲出{val1}排战车，灼烧{val3}秒，冷却{cd}秒',
      '{val1} rows of tanks, burning for {val3} s, every {cd} s',
    ),
    '401',
  ],
  [110, text('升起{val1}排霜剑，冷却{cd}秒', '{val1} rows of frost swords, every {cd} s'), '402'],
  [
    152,
    text('撒下{val1}张电网，麻痹{val3}秒，冷却{cd}秒', '{val1} nets, paralysed for {val3} s, every {cd} s'),
    '405',
  ],
  [
    154,
    text('投下{val1}枚炸弹，眩晕{val3}秒，冷却{cd}秒', '{val1} bombs, stunned for {val3} s, every {cd} s'),
    '407',
  ],
  [
    157,
    text(
      '刮起{val1}排旋风，虚弱{val3}秒，冷却{cd}秒',
      '{val1} rows of whirlwinds, weak for {val3} s, every {cd} s',
    ),
    '332',
  ],
];

const wallSkinSkillTable = table(
  'WallSkinSkill',
  skills.flatMap(([skillID, skillDesc, specialEeffects], i) =>
    curve(1, 5, (stars) => ({
      _id: `wss${1001 + i}_${stars}`,
      skillID: String(skillID),
      stars,
      skillDesc,
      dmgType: 1,
      dmgVal: 60 + 20 * stars,
      specialEeffects,
      cd: 20 - 2 * stars,
      val1: 1 + Math.floor(stars / 2),
      val2: 5,
      val3: 1 + Math.ceil(stars / 2),
    })),
  ),
);

export default wallSkinSkillTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkinSkill: ColumnsOf<typeof wallSkinSkillTable>;
  }
}
