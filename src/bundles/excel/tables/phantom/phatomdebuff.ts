/*
 * Derives one weakness per harm type. Position ties everything together: the first name gets id
 * 201, the first icon and series 1, so harmNames and seriesIcons must keep the same order. The
 * value 0.5 means 50% more damage.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { harmNames, seriesIcons } from '#bundles/excel/world/series';

/** The phantom boss's weaknesses; each day favours different skills. */
const phatomdebuffTable = table(
  'phatomdebuff',
  harmNames.map(({ cn, en }, i) => ({
    _id: String(201 + i),
    icon: seriesIcons[i],
    name: text(`惧怕${cn}`, `Fears ${en}`),
    desc: text(`受到的${cn}伤害提高{value}%`, `Takes {value}% more ${en.toLowerCase()} damage`),
    buffGrade1: [{ id: 1001, series: i + 1, value: 0.5 }],
  })),
);

export default phatomdebuffTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    phatomdebuff: ColumnsOf<typeof phatomdebuffTable>;
  }
}
