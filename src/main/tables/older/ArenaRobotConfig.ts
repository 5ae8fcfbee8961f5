import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** Bot opponents for the arena. */
export class ArenaRobotConfig extends ConfigsBase<'ArenaRobot'> {
  /** Returns the rows with ids from `from` (inclusive) to `to` (exclusive). */
  GetarrConfig(from: string | number, to: string | number): ConfigRow<'ArenaRobot'>[] {
    return this.GetArrConfig().filter(({ _id }) => Number(_id) >= Number(from) && Number(_id) < Number(to));
  }
}
