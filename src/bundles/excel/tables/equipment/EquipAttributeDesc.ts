import { table, text } from '#bundles/excel/table';
import { seriesNames } from '#bundles/excel/world/series';

/** How the random lines of equipment read. */
export default table(
  'EquipAttributeDesc',
  seriesNames.map(({ cn, en }, i) => ({
    _id: i + 1,
    desc: text(`${cn}技能攻击 +{val}`, `${en} skill attack +{val}`),
    desc2: text(`${cn}技能攻击`, `${en} skill attack`),
    type8: i + 1,
  })),
);
