import { SHeroData } from '#main/player/older/records/SHeroData';

type HeroArray = readonly unknown[];

/** The heroes of the older protocol. */
export class SHeroes {
  readonly heroes = new Map<number, SHeroData>();

  parsingData(arrays: readonly HeroArray[]): void {
    this.heroes.clear();
    this.updateHeroData(arrays);
  }

  /** Held heroes stay the same objects. */
  updateHeroData(arrays: readonly HeroArray[]): SHeroData[] {
    return arrays.map((array) => {
      const id = Number(array[0]);
      const hero = (this.heroes.get(id) ?? new SHeroData()).parsingData(array);
      this.heroes.set(id, hero);
      return hero;
    });
  }

  changeInlayScheme(id: number, scheme: number): void {
    const hero = this.heroes.get(id);
    if (hero) hero.inlayScheme = scheme;
  }
}
