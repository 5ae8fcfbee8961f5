import { type ColumnsOf, curve, numbered, type Text, table, text } from '#bundles/excel/table';
import { wallSkills } from '#bundles/excel/world/wallSkills';

/** Each skin has a power named after a wall skill. */
const skins: readonly [name: Text, quality: number, skill: string][] = [
  [text('奥术之墙', 'Arcane Wall'), 4, 'wallskill2601'],
  [text('钢铁之墙', 'Iron Wall'), 4, 'wallskill3301'],
  [text('寒冰之墙', 'Ice Wall'), 5, 'wallskill3401'],
  [text('雷霆之墙', 'Thunder Wall'), 5, 'wallskill3402'],
  [text('爆炎之墙', 'Blazing Wall'), 6, 'wallskill3501'],
  [text('风暴之墙', 'Storm Wall'), 6, 'wallskill3601'],
];

/** Wall skins. Each owned skin adds health per star; the equipped one also reduces damage taken. */
const wallSkinTable = table(
  'WallSkin',
  skins.map(([name, quality, skill], i) => ({
    _id: `wallskin${i + 1}`,
    wallItem: `wallskin${i + 1}`,
    name,
    skillName: wallSkills.find(({ id }) => id === skill)!.name,
    quality,
    series: i + 1,
    skinSkill: `wss${1001 + i}`,
    ...numbered(
      'hp',
      curve(1, 5, (star) => 200 * (quality - 3) * star),
    ),
    ...numbered(
      'val',
      curve(1, 5, (star) => (quality - 2) * star),
    ),
  })),
);

export default wallSkinTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    WallSkin: ColumnsOf<typeof wallSkinTable>;
  }
}
