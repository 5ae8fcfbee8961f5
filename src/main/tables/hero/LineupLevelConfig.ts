import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** What the levels of lineup entries cost. */
export class LineupLevelConfig extends ConfigsBase<'LineupLevel'> {
  /** What brings an entry to a level. */
  GetConsum(id: string | number, level: string | number): { id: string; count: number } | undefined {
    return this.map[id]?.[`consum${Number(level)}`];
  }
}
