import { ConfigsBase } from '#main/tables/store/ConfigsBase';

/** Skills or attributes of heroes, one row for each step. */
export class HeroRowsConfig extends ConfigsBase {
  getLen(): number {
    return this.Count;
  }
}
