/*
 * Copies an ad row into fields, mostly as raw cells without conversion.
 */
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A rewarded ad placement. */
export class ExcelAdData {
  id: string;
  type: unknown;
  /** Maximum number of views for this placement. */
  limit: number;
  cdTime: unknown;
  reward: unknown;

  parsingData(row: TableRow): this {
    const cells = new CellReader('Ad', row);
    this.id = row._id;
    this.type = cells.raw('type');
    // The cast only informs the type checker; it does not convert the cell to a number.
    this.limit = cells.raw('limit') as number;
    this.cdTime = cells.raw('cdTime');
    // Turns null into undefined, while 0 and "" are kept.
    this.reward = cells.raw('Reward') ?? undefined;
    return this;
  }
}
