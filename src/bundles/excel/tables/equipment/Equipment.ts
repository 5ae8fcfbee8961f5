/*
 * Generates one equipment row for every combination of grade, quality and slot.
 */
import { type ColumnsOf, type Text, table } from '#bundles/excel/table';
import {
  equipmentId,
  grades,
  qualities,
  seriesAttributes,
  slotLimits,
  slots,
} from '#bundles/excel/things/gear';

/** Attributes that a piece can roll; each is the attack of one skill series. */
const commonAttributes = seriesAttributes.slice(0, 3).map(String);
/**
 * Takes everything after the first three series, so a newly appended series becomes rare without a
 * change here.
 */
const rareAttributes = seriesAttributes.slice(3).map(String);

/**
 * Grades are numbered from 1 by position, and quality 1 reads slotLimits[0]. The name and icon
 * keys are composed too: slot 2 of grade 3 uses grade3, slot2 and equip_2_3.
 */
const equipmentTable = table(
  'Equipment',
  grades.flatMap((_, i) =>
    qualities.flatMap((quality) =>
      slots.map((slot) => ({
        _id: equipmentId(i + 1, quality, slot),
        quality,
        grade: i + 1,
        type: slot,
        levelLimit: slotLimits[quality - 1],
        randomAttribute: commonAttributes,
        randomAttribute2: rareAttributes,
        name1: `grade${i + 1}`,
        name2: `slot${slot}`,
        icon: `equip_${slot}_${i + 1}`,
      })),
    ),
  ),
);

export default equipmentTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Equipment: ColumnsOf<typeof equipmentTable> & {
      Name?: Text;
      basicAttack?: number;
      attributeNum?: number;
      Name1?: Text | string;
    };
  }
}
