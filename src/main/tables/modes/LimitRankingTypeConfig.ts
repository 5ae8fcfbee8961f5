import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** The rank types of the ranked challenge. */
export class LimitRankingTypeConfig extends ConfigsBase<'LimitRankingType'> {
  /** Returns the buffs applied in this rank type's battles. */
  getBuff(id: string | number): { id: string }[] {
    const buffs: string[] = this.map[id]?.buff || [];
    return buffs.map((buff) => ({ id: buff }));
  }
}
