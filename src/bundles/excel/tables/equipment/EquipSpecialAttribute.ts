import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { seriesNames } from '#bundles/excel/world/series';

/** Special lines are displayed at a tenth of their value, hence the 0 after the placeholder. */
const equipSpecialAttributeTable = table(
  'EquipSpecialAttribute',
  seriesNames.map(({ cn, en }, i) => ({
    _id: i + 1,
    desc: text(`【特效】${cn}技能攻击 +{val}0`, `[Special] ${en} spell attack +{val}0`),
    quality4: 50,
    quality5: 120,
    quality6: 260,
    quality7: 600,
  })),
);

export default equipSpecialAttributeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipSpecialAttribute: ColumnsOf<typeof equipSpecialAttributeTable> & {
      [quality: `quality${number}`]: number | undefined;
    };
  }
}
