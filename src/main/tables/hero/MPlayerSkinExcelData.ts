import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One fashion of the hero. */
export class MPlayerSkinExcelData {
  id: string;
  name: string;
  desc: string;
  faShu: string;
  quality: number;
  chest: number;
  itemID: string;
  head: string;
  icon: string;
  /** The value of the fashion's attribute at the stars 1 to 5. */
  value1: number;
  value2: number;
  value3: number;
  value4: number;
  value5: number;
  /** The character model used in battle and on the player's screens. */
  image: string;
  /** Description of the ownership bonus, with a placeholder for the value. */
  collectDesc: string;
  skillId: string | undefined;
  /** The attribute type row whose description is used for the star's value. */
  attribute1: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('PlayerSkin', row);
    this.id = cells.text('_id');
    this.name = cells.translated('name');
    this.desc = cells.translated('desc');
    this.faShu = cells.translated('fashu');
    this.quality = cells.int('quality');
    this.chest = cells.int('chest');
    this.itemID = cells.text('itemID');
    this.head = cells.text('head');
    this.icon = cells.text('icon');
    this.value1 = cells.int('value1');
    this.value2 = cells.int('value2');
    this.value3 = cells.int('value3');
    this.value4 = cells.int('value4');
    this.value5 = cells.int('value5');
    this.image = cells.text('image');
    this.collectDesc = cells.translated('collectDesc');
    this.skillId = cells.text('skill') || undefined;
    this.attribute1 = cells.raw('attribute1') as string;
    return this;
  }
}
