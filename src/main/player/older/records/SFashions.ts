/**
 * Keeps the legacy outfits in a map by fashionId. A full parse empties the map, then passes each
 * array through updateFashion, which also serves single changes.
 */
export interface SFashion {
  fashionId: number;
  star: number;
}

type FashionArray = readonly [fashionId: number, star: number];

/** The legacy protocol's outfits. */
export class SFashions {
  readonly fashions = new Map<number, SFashion>();

  parsingData(arrays: readonly FashionArray[]): void {
    this.fashions.clear();
    for (const array of arrays) this.updateFashion(array);
  }

  updateFashion([fashionId, star]: FashionArray): void {
    // Stores a new object, so an SFashion fetched earlier does not show the new star.
    this.fashions.set(fashionId, { fashionId, star });
  }

  getFashions(): ReadonlyMap<number, SFashion> {
    return this.fashions;
  }

  getFashionById(id: number): SFashion | undefined {
    return this.fashions.get(id);
  }
}
