import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { seriesNames } from '#bundles/excel/world/series';

/** How the random lines of equipment read. */
const equipAttributeDescTable = table(
  'EquipAttributeDesc',
  seriesNames.map(({ cn, en }, i) => ({
    _id: i + 1,
    desc: text(`${cn}技能攻击 +{val}`, `${en} skill attack +{val}`),
    desc2: text(`${cn}技能攻击`, `${en} skill attack`),
    type8: i + 1,
  })),
);

export default equipAttributeDescTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipAttributeDesc: ColumnsOf<typeof equipAttributeDescTable>;
  }
}
