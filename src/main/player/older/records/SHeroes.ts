/*
 * Keeps the legacy heroes by id. A full parse empties the map and so starts from new objects,
 * while updateHeroData alone refreshes the heroes already held, adds the others and leaves the
 * rest alone.
 */
import { SHeroData } from '#main/player/older/records/SHeroData';

type HeroArray = readonly unknown[];

/** The legacy protocol's heroes. */
export class SHeroes {
  readonly heroes = new Map<number, SHeroData>();

  parsingData(arrays: readonly HeroArray[]): void {
    this.heroes.clear();
    this.updateHeroData(arrays);
  }

  /** Existing heroes are updated in place. */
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
    // An id that is not held is ignored.
    if (hero) hero.inlayScheme = scheme;
  }
}
