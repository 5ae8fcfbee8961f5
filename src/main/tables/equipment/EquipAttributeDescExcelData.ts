/*
 * Converts an `EquipAttributeDesc` row at construction into read-only fields: numbers and the note
 * go through the `CellReader`, while both descriptions are looked up as text entries by table
 * name, column and row id.
 */
import { JsonConfigName } from '#main/tables/equipment/JsonConfigName';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';
import type { TranslateExcelData } from '#main/tables/store/TranslateExcelData';
import { textEntry } from '#main/tables/store/textEntry';

/** The description template of an equipment attribute. */
export class EquipAttributeDescExcelData {
  /** The attribute; 1 is attack. */
  readonly id: number;
  readonly desc?: TranslateExcelData;
  readonly desc2?: TranslateExcelData;
  /** The designers' note. */
  readonly remarks: string;
  readonly attributeType: number;
  readonly filterType: number;
  readonly usePVP: number;

  constructor(row: TableRow) {
    const cells = new CellReader(JsonConfigName.EquipAttributeDesc, row);
    this.id = cells.int('_id');
    // Takes the `_id` of the row itself, not the parsed `id`. The field is optional, so callers
    // have to handle a missing text.
    this.desc = textEntry(JsonConfigName.EquipAttributeDesc, 'desc', row._id);
    this.desc2 = textEntry(JsonConfigName.EquipAttributeDesc, 'desc2', row._id);
    this.remarks = cells.text('beizhu');
    // This column and the next two are named differently from their fields.
    this.attributeType = cells.int('type7');
    this.filterType = cells.int('type8');
    this.usePVP = cells.int('PVP');
  }
}
