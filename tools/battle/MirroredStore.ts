import { type Change, Store } from '#server/store/Store';

/** A store in memory that can tell all its records. */
export class MirroredStore extends Store {
  private readonly changes = new Map<string, Change>();

  /** Oldest first. */
  get records(): Change[] {
    return [...this.changes.values()];
  }

  override write(changes: readonly Change[]): void {
    super.write(changes);
    for (const change of changes) {
      const place = JSON.stringify([change.shelf, change.key]);
      if (change.text === undefined) this.changes.delete(place);
      else this.changes.set(place, change);
    }
  }
}
