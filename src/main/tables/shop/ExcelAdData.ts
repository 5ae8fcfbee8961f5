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
    this.id = row._id;
    this.type = row.type;
    this.limit = row.limit as number;
    this.cdTime = row.cdTime;
    this.reward = row.Reward ?? undefined;
    return this;
  }
}
