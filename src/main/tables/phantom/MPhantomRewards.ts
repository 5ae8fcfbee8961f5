import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A reward tier of the phantom mode. */
export class MPhantomRewards {
  id: string;
  /** Level that the player must have reached. */
  bossLevel: number;
  rewards: ItemNumStruct[];
  /** Chest of the tier, "" for none. */
  itemBoxRewards: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('phatomrewards', row);
    this.id = cells.text('_id');
    this.bossLevel = cells.int('bosslevel');
    this.rewards = cells
      .objects<{ id: string; count: number }>('reward')
      .map(({ id, count }) => new ItemNumStruct(id, 0, count));
    this.itemBoxRewards = cells.text('itemBox_rewards');
    return this;
  }
}
