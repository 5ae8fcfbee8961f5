/*
 * Copies one table row into typed fields: the row's `_id` as it stands, and the cost as an integer
 * through `CellReader`.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The price of one star upgrade. */
export class ExcelWallSkillUpgradeData {
  id: string;
  consume: number;

  parsingData(row: TableRow): this {
    this.id = row._id;
    this.consume = new CellReader('WallSkillUpgrade', row).int('consume');
    return this;
  }
}
