import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** Skills or attributes of heroes, one row for each step. */
export class HeroRowsConfig<Name extends 'HeroSkill' | 'HeroAttribute'> extends ConfigsBase<Name> {
  // Nothing calls the members below

  getLen(): number {
    return this.Count;
  }
}
