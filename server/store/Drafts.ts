import type { Collection } from '#server/store/collection';
import { DamagedRecord, unlessDamaged } from '#server/store/DamagedRecord';
import type { Change, Store, Stored } from '#server/store/Store';

interface Draft<T> {
  /** `undefined` for a new record. */
  stored: Stored | undefined;
  /** `undefined` once removed. */
  record: T | undefined;
}

/** A draft that differs from what is stored. */
export interface Changed<T> extends Change {
  record: T | undefined;
}

/** Transactional view of one collection. Changes are saved on commit and discarded otherwise. */
export class Drafts<T extends object> {
  private readonly drafts = new Map<string, Draft<T>>();

  constructor(
    private readonly store: Store,
    private readonly shelf: string,
    readonly collection: Collection<T>,
    /** Returns the collection's next id. Ids start at 1 and are never reused. */
    readonly nextId: () => number,
  ) {}

  /** Returns a draft of the record, to be changed in place. */
  get(id: string): T | undefined {
    if (!this.drafts.has(id)) {
      const stored = this.store.read(this.shelf, id);
      if (stored === undefined) return undefined;
      this.drafts.set(id, { stored, record: this.parse(id, stored) });
    }
    return this.drafts.get(id)?.record;
  }

  /** Returns the record read-only. */
  look(id: string): Readonly<T> | undefined {
    if (this.drafts.has(id)) return this.get(id);
    const stored = this.store.read(this.shelf, id);
    return stored === undefined ? undefined : this.parse(id, stored);
  }

  /** Whether there is a record under the id, be it damaged. */
  has(id: string): boolean {
    return this.drafts.has(id) ? !!this.get(id) : this.store.read(this.shelf, id) !== undefined;
  }

  /** Returns the ids of the stored records, oldest first, for walks over collections that don't fit into memory. */
  ids(): string[] {
    return this.store.keysOf(this.shelf);
  }

  /** Reads the whole collection, oldest first, and skips damaged records. For small collections. */
  *lookAll(): Iterable<[id: string, record: Readonly<T>]> {
    for (const [id, stored] of this.store.readAll(this.shelf)) {
      const record = this.drafts.has(id) ? this.get(id) : unlessDamaged(() => this.parse(id, stored));
      if (record) yield [id, record];
    }
    for (const [id, { stored, record }] of this.drafts)
      if (stored === undefined && record) yield [id, record];
  }

  /** Adds a record under the next id and returns its draft. */
  add(make: (id: string) => T): T {
    const id = String(this.nextId());
    return this.put(id, make(id));
  }

  /** Adds or replaces the record of an id and returns its draft. */
  put(id: string, record: T): T {
    this.replace(id, record);
    return record;
  }

  remove(id: string): void {
    this.replace(id, undefined);
  }

  changes(): Changed<T>[] {
    return [...this.drafts].flatMap(([key, { stored, record }]) => {
      const text = record && JSON.stringify(record);
      if (text === stored) return [];
      if (record) this.checkShape(key, record);
      if (text?.includes('null')) JSON.stringify(record, rejectNonFinite);
      return [{ shelf: this.shelf, key, text, record }];
    });
  }

  private replace(id: string, record: T | undefined): void {
    this.drafts.set(id, { stored: this.store.read(this.shelf, id), record });
  }

  private parse(id: string, text: Stored): T {
    try {
      if (text === null) throw new Error('The record is no text');
      const record = JSON.parse(text);
      if (typeof record !== 'object' || record === null) throw new Error('The record is not an object');
      this.collection.upgrade?.(record);
      this.checkShape(id, record);
      return record;
    } catch (cause) {
      throw new DamagedRecord(this.collection.name, id, cause);
    }
  }

  private checkShape(id: string, record: T): void {
    if (this.collection.isSound?.(record, id) === false) {
      throw new TypeError(`The record ${JSON.stringify(id)} of "${this.collection.name}" has a wrong shape`);
    }
  }
}

/** JSON would store NaN and Infinity as null. */
function rejectNonFinite(field: string, value: unknown): unknown {
  if (typeof value === 'number' && !Number.isFinite(value))
    throw new RangeError(`${field} would be ${value}`);
  return value;
}
