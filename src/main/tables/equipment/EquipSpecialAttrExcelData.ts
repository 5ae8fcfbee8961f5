/*
 * Converts an `EquipSpecialAttribute` row at construction into its id, a description found through
 * the row id, and one uninterpreted value for each quality from 4 to 7.
 */
import { JsonConfigName } from '#main/tables/equipment/JsonConfigName';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';
import { textEntry } from '#main/tables/store/textEntry';

/** A special attribute, which a piece can have in addition to its random ones. */
export class EquipSpecialAttrExcelData {
  /**
   * Stays a string, whereas `EquipAttributeDescExcelData` parses its id to a number.
   */
  readonly id: string;
  readonly desc?: TranslateExcelData;
  /** Raw table values by quality. */
  readonly quality4: unknown;
  readonly quality5: unknown;
  readonly quality6: unknown;
  readonly quality7: unknown;

  constructor(row: TableRow) {
    const cells = new CellReader(JsonConfigName.EquipSpecialAttribute, row);
    this.id = row._id;
    this.desc = textEntry(JsonConfigName.EquipSpecialAttribute, 'desc', row._id);
    // Typed `unknown` like the next three, so code that uses a value has to narrow or convert it
    // first.
    this.quality4 = cells.raw('quality4');
    this.quality5 = cells.raw('quality5');
    this.quality6 = cells.raw('quality6');
    this.quality7 = cells.raw('quality7');
  }
}
