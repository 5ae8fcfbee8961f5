import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One player level. */
export class MPlayerLevelExcelData {
  level: number;
  /** Experience from the level below to this one. */
  exp: number;
  /** Experience in all at which the level is reached. */
  expSum: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('PlayerLevel', row);
    this.level = cells.int('_id');
    this.exp = cells.int('exp');
    this.expSum = cells.int('expSum');
    return this;
  }
}
