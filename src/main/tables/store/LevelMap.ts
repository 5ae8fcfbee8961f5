/** Rows keyed by id and level, such as a skill's upgrades or a battle level's waves. */
export class LevelMap<Data> {
  private readonly byId = new Map<number, Map<number, Data>>();
  private readonly highest = new Map<number, number>();

  set(id: number, level: number, data: Data): void {
    let levels = this.byId.get(id);
    if (!levels) {
      levels = new Map();
      this.byId.set(id, levels);
    }
    levels.set(level, data);
    this.highest.set(id, Math.max(this.highest.get(id) ?? 0, level));
  }

  get(id: number, level: number): Data | undefined {
    return this.byId.get(id)?.get(level);
  }

  /** Returns undefined for an id with no rows. */
  maxLevel(id: number): number | undefined {
    return this.highest.get(id);
  }

  /** The rows of one id in table order. */
  levelsOf(id: number): ReadonlyMap<number, Data> | undefined {
    return this.byId.get(id);
  }

  clear(): void {
    this.byId.clear();
    this.highest.clear();
  }
}
