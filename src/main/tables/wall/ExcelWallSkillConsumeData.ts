import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The pieces required to upgrade a wall skill to one level. */
export class ExcelWallSkillConsumeData {
  id: string;
  /** For the qualities 3 to 6. */
  consume1: number;
  consume2: number;
  consume3: number;
  consume4: number;
  /** The same values, indexed by quality minus 3. */
  consumes: number[];

  parsingData(row: TableRow): this {
    const cells = new CellReader('WallSkillConsume', row);
    this.id = row._id;
    this.consume1 = cells.int('consume1');
    this.consume2 = cells.int('consume2');
    this.consume3 = cells.int('consume3');
    this.consume4 = cells.int('consume4');
    this.consumes = [this.consume1, this.consume2, this.consume3, this.consume4];
    return this;
  }
}
