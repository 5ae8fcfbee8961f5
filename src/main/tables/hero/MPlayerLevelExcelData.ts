import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One player level. */
export class MPlayerLevelExcelData {
  level: number;
  /** Experience required from the previous level. */
  exp: number;
  /** Total experience required to reach this level. */
  expSum: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('PlayerLevel', row);
    this.level = cells.int('_id');
    this.exp = cells.int('exp');
    this.expSum = cells.int('expSum');
    return this;
  }
}
