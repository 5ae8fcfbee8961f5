import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One place in the game that offers a reward for watching an ad. */
export class ExcelAdData {
  id: string;
  type: unknown;
  /** How many watches the place allows. */
  limit: number;
  cdTime: unknown;
  reward: unknown;

  parsingData(row: TableRow): this {
    const cells = new CellReader('Ad', row);
    this.id = row._id;
    this.type = cells.raw('type');
    this.limit = cells.raw('limit') as number;
    this.cdTime = cells.raw('cdTime');
    this.reward = cells.raw('Reward') ?? undefined;
    return this;
  }
}
