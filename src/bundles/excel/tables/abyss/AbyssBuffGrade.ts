import { affixRules } from '#bundles/excel/modes/affixes';
import { table } from '#bundles/excel/table';

/** The affixes of which every abyss run draws three. */
export default table(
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
