import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One skin of the wall, with stars from 1 to 5. */
export class ExcelWallSkinData {
  id: string;
  wallItem: string;
  name: string;
  quality: number;
  /** Health that owning the skin adds at each star. */
  hp1: number;
  hp2: number;
  hp3: number;
  hp4: number;
  hp5: number;
  series: number;
  /** Damage reduction in percent while the skin is worn, at each star. */
  val1: number;
  val2: number;
  val3: number;
  val4: number;
  val5: number;
  /** The skin's skill id is this value plus "_" and the star level. */
  skinSkill: string;
  skillName: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('WallSkin', row);
    this.id = row._id;
    this.wallItem = cells.raw('wallItem') as string;
    this.name = cells.translated('name');
    this.quality = cells.int('quality');
    this.hp1 = cells.int('hp1');
    this.hp2 = cells.int('hp2');
    this.hp3 = cells.int('hp3');
    this.hp4 = cells.int('hp4');
    this.hp5 = cells.int('hp5');
    this.series = cells.int('series');
    this.val1 = cells.int('val1');
    this.val2 = cells.int('val2');
    this.val3 = cells.int('val3');
    this.val4 = cells.int('val4');
    this.val5 = cells.int('val5');
    this.skinSkill = cells.text('skinSkill');
    this.skillName = cells.translated('skillName');
    return this;
  }
}
