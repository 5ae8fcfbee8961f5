import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The opponents that fill the arena. */
export class ArenaRobotConfig extends ConfigsBase<'ArenaRobot'> {
  /** Those with an id from `from` up to, but without, `to`. */
  GetarrConfig(from: string | number, to: string | number): ConfigRow<'ArenaRobot'>[] {
    return this.GetArrConfig().filter(({ _id }) => Number(_id) >= Number(from) && Number(_id) < Number(to));
  }
}
