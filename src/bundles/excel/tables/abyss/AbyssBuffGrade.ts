/*
 * Gives each affix rule an id counted up from 301 and splits its three grades into separate
 * columns, each a one-element array. Reordering the rules changes the ids.
 */
import { affixRules } from '#bundles/excel/modes/affixes';
import { type ColumnsOf, table } from '#bundles/excel/table';

/** The pool from which every abyss run draws three affixes. */
const abyssBuffGradeTable = table(
  'AbyssBuffGrade',
  affixRules.map(({ name, about, icon, grades }, i) => ({
    _id: 301 + i,
    name,
    desc: about,
    icon,
    buffGrade1: [grades[0]],
    buffGrade2: [grades[1]],
    buffGrade3: [grades[2]],
  })),
);

export default abyssBuffGradeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    AbyssBuffGrade: ColumnsOf<typeof abyssBuffGradeTable>;
  }
}
