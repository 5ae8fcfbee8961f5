import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** Level-up costs of lineup entries. */
export class LineupLevelConfig extends ConfigsBase<'LineupLevel'> {
  /** Returns the cost of upgrading an entry to a level. */
  GetConsum(id: string | number, level: string | number): { id: string; count: number } | undefined {
    return this.map[id]?.[`consum${Number(level)}`];
  }
}
