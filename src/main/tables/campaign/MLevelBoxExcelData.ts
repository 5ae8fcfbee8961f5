/*
 * Turns a `LevelBox` row into three lists of item stacks, filled in place by `parsingData01`,
 * which has to run before the fields hold any data.
 */
import type { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The chests of one level, for one, two and three stars. */
export class MLevelBoxExcelData {
  id: number;
  box1: ItemNumStruct[];
  box2: ItemNumStruct[];
  box3: ItemNumStruct[];

  /**
   * Returns the same instance, so that creating and parsing can be chained.
   */
  parsingData01(row: TableRow): this {
    const cells = new CellReader('LevelBox', row);
    this.id = cells.int('_id');
    this.box1 = cells.stacks('box1');
    this.box2 = cells.stacks('box2');
    this.box3 = cells.stacks('box3');
    return this;
  }
}
