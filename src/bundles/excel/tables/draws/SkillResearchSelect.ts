import { type ColumnsOf, table } from '#bundles/excel/table';

/** The skills available for research; each edition has its own set. */
const skillResearchSelectTable = table('SkillResearchSelect', [
  { _id: 1, selectable: [101, 105, 110, 115] },
  { _id: 2, selectable: [121, 127, 133, 157] },
  { _id: 3, selectable: [137, 141, 146, 149] },
  { _id: 4, selectable: [152, 154, 164, 101] },
]);

export default skillResearchSelectTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    SkillResearchSelect: ColumnsOf<typeof skillResearchSelectTable>;
  }
}
