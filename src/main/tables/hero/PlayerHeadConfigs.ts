import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The avatars and their frames. */
export class PlayerHeadConfigs extends ConfigsBase<'PlayerHead'> {
  /** Also accepts the short avatar number: 5 is "1005". */
  GetConfig(id: string | number): ConfigRow<'PlayerHead'> | undefined {
    return Number(id) < 1000 ? this.map[Number(id) + 1000] : this.map[id];
  }
}
