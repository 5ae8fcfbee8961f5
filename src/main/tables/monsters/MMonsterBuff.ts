import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** Display data of a monster buff on the battle screen. */
export class MMonsterBuff {
  id: number;
  /** 1 shows a note when the buff takes effect. */
  note: number;

  parsingData(row: TableRow): this {
    const cells = new CellReader('MonsterBuff', row);
    this.id = cells.int('_id');
    this.note = cells.int('note');
    return this;
  }
}
