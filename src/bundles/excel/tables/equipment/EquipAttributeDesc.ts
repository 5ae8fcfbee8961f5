/*
 * Pairs each equipment attribute with a full text, where {val} stays as a placeholder, and a short
 * name. The series rows read seriesAttributes by the index of seriesNames, so the two must match
 * in order. The attack row has type8 0 and the series count from 1.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { attackAttribute, seriesAttributes } from '#bundles/excel/things/gear';
import { seriesNames } from '#bundles/excel/world/series';

/** Display texts of the attack line and the random lines of equipment. */
const equipAttributeDescTable = table('EquipAttributeDesc', [
  {
    _id: attackAttribute,
    desc: text('攻击力 +{val}', 'Attack +{val}'),
    desc2: text('攻击力', 'Attack'),
    type8: 0,
  },
  ...seriesNames.map(({ cn, en }, i) => ({
    _id: seriesAttributes[i],
    desc: text(`${cn}技能攻击 +{val}`, `${en} spell attack +{val}`),
    desc2: text(`${cn}技能攻击`, `${en} spell attack`),
    type8: i + 1,
  })),
]);

export default equipAttributeDescTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipAttributeDesc: ColumnsOf<typeof equipAttributeDescTable> & {
      beizhu?: string;
      type7?: number;
      PVP?: number;
    };
  }
}
