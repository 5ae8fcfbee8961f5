import { type Collection, collection } from '#server/store/collection';
import { Drafts } from '#server/store/Drafts';
import type { Change, Store } from '#server/store/Store';

/** The last id issued, by collection. */
const counters = collection<{ last: number }>('counters', {
  isSound: ({ last }) => Number.isSafeInteger(last),
});

/** Drafts over any number of collections, written in one SQLite transaction. */
export class Batch {
  private readonly opened = new Map<string, Drafts<object>>();
  private readonly effects: (() => void)[] = [];

  /** @param scope namespace that separates a realm's collections from other realms' and the server's own */
  constructor(
    private readonly store: Store,
    private readonly scope: string,
  ) {}

  of<T extends object>(kind: Collection<T>): Drafts<T> {
    const { name } = kind;
    if (!this.opened.has(name)) {
      this.opened.set(name, new Drafts(this.store, `${this.scope}/${name}`, kind, () => this.nextId(name)));
    }
    return this.opened.get(name) as Drafts<T>;
  }

  /** Runs `effect` once the batch is on disk, and never if it is discarded. */
  afterCommit(effect: () => void): void {
    this.effects.push(effect);
  }

  /** @param onChange called for each changed record before the write; may add drafts in other collections */
  commit(onChange?: (kind: Collection<object>, id: string, record: object | undefined) => void): void {
    const changes: Change[] = [];
    for (const drafts of this.opened.values()) {
      for (const change of drafts.changes()) {
        changes.push(change);
        onChange?.(drafts.collection, change.key, change.record);
      }
    }
    this.store.write(changes);
    for (const effect of this.effects) {
      try {
        effect();
      } catch (error) {
        // The changes are saved, so the caller must not see a failure.
        console.error('A step after the commit failed:', error);
      }
    }
  }

  private nextId(name: string): number {
    const drafts = this.of(counters);
    const counter = drafts.get(name) ?? drafts.put(name, { last: 0 });
    return ++counter.last;
  }
}
