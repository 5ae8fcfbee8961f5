import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The phantom boss's stats at one level. */
export class MPhantomLevel {
  /** The level. */
  id: string;
  /** Health as a percentage of the base. */
  hpValue: number;
  /** Additional health multiplier. */
  hpValue2: number;
  /** Attack bonus in thousandths. */
  attackAdd: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('phatomlevels', row);
    this.id = cells.text('_id');
    this.hpValue = cells.int('hpValue');
    this.hpValue2 = cells.int('hpValue2');
    this.attackAdd = cells.int('attackAdd');
    return this;
  }
}
