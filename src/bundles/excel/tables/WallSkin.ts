import { type Text, table, text } from '#bundles/excel/table';

const skins: readonly [name: Text, quality: number, skill: Text][] = [
  [text('奥术之墙', 'Arcane Wall'), 4, text('奥术扫射', 'Arcane Sweep')],
  [text('钢铁之墙', 'Iron Wall'), 4, text('攻城战车', 'Siege Tanks')],
  [text('寒冰之墙', 'Ice Wall'), 5, text('霜剑', 'Frost Swords')],
  [text('雷霆之墙', 'Thunder Wall'), 5, text('雷网', 'Thunder Net')],
  [text('爆炎之墙', 'Blazing Wall'), 6, text('磁铁炸弹', 'Iron Bombs')],
  [text('风暴之墙', 'Storm Wall'), 6, text('守城飓风', 'Guardian Wind')],
];

/** Looks of the wall; an owned one adds health by its stars, the one in use turns part of the damage. */
export default table(
  'WallSkin',
  skins.map(([name, quality, skillName], i) => ({
    _id: `wallskin${i + 1}`,
    wallItem: `wallskin${i + 1}`,
    name,
    skillName,
    quality,
    series: i + 1,
    skinSkill: `wss${1001 + i}`,
    ...Object.fromEntries([1, 2, 3, 4, 5].map((star) => [`hp${star}`, 200 * (quality - 3) * star])),
    ...Object.fromEntries([1, 2, 3, 4, 5].map((star) => [`val${star}`, (quality - 2) * star])),
  })),
);
