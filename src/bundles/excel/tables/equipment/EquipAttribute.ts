import { type ColumnsOf, table } from '#bundles/excel/table';
import { grades, pieceAttack, qualities, seriesAttributes } from '#bundles/excel/things/gear';
import { EEquipAttrType } from '#main/player/equipment/EquipConst';

/** Number of random stat lines by quality. Some pieces get a special line as well. */
const lines = [0, 0, 1, 2, 2, 3, 3];
const specialChance = [0, 0, 0, 5, 10, 15, 25];

/**
 * Minimum and maximum attack that one line adds to its skill series, by quality. A legendary staff in the first hour
 * adds almost half to its two series. More would end all danger for days.
 */
const lineAttack = [
  [0, 0],
  [0, 0],
  [4, 9],
  [8, 16],
  [15, 28],
  [70, 150],
  [150, 320],
] as const;

/** Shards gained by dismantling a piece, and the costs of a quality upgrade and of one reroll. */
const shards = [1, 3, 8, 20, 50, 120, 300];
const breakCost = [0, 10, 25, 60, 150, 250, 600];
const washCost = [0, 0, 2, 4, 8, 15, 25];

const gradeRows = grades.flatMap((_, i) =>
  qualities.map((quality, q) => ({
    _id: `${i + 1}_${quality}`,
    basicAttack: pieceAttack(i + 1, quality),
    additionalAttributes: lines[q],
    disassemble: shards[q],
    breakCost: breakCost[q],
    randomCost: washCost[q],
    specialInterval: specialChance[q],
  })),
);

const attributeRows = seriesAttributes.flatMap((attribute) =>
  qualities.map((quality, q) => ({
    _id: `line${attribute}_${quality}`,
    attribute,
    quality,
    weight: lines[q] ? 100 : 0,
    value: lineAttack[q]![0],
    value2: lineAttack[q]![1],
  })),
);

/** The bag filter's family of the first four series. The other series fall under "Other". */
const familyRows = [EEquipAttrType.Shadow, EEquipAttrType.Fire, EEquipAttrType.Ice, EEquipAttrType.Ray].map(
  (family, series) => ({ _id: String(seriesAttributes[series]), attribute: family }),
);

const equipAttributeTable = table('EquipAttribute', [...gradeRows, ...attributeRows, ...familyRows]);

export default equipAttributeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    EquipAttribute: ColumnsOf<typeof equipAttributeTable>;
  }
}
