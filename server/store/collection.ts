/** Scores by board name. 0 removes the member from a board; a board that is omitted keeps its last score. */
export type Scores = Record<string, number>;

/** A kind of record that belongs to no single player: guilds, rooms, orders, conversations. */
export interface Collection<T extends object> {
  /** The name under which the records are stored. */
  readonly name: string;
  /** Runs on every record that is read, to migrate one written by an older version. */
  upgrade?(record: T): void;
  /**
   * Returns false, or throws, for a malformed record. Such a record counts as damaged and is never written.
   */
  isSound?(record: T, id: string): boolean;
  /** The record's scores, updated on commit and read with `call.board(name, collection)`. */
  scores?(record: T): Scores;
}

const names = new Set<string>();

/** Declares a collection. Commands access its records with `call.shared(collection)`. */
export function collection<T extends object>(
  name: string,
  rules: Omit<Collection<T>, 'name'> = {},
): Collection<T> {
  if (names.has(name)) throw new Error(`Two collections are named "${name}"`);
  names.add(name);
  return { name, ...rules };
}
