/** Scores by board name. 0 takes the member off a board; a board that is no longer named keeps the last score. */
export type Scores = Record<string, number>;

/** A kind of record that belongs to no single player: guilds, rooms, orders, conversations. */
export interface Collection<T extends object> {
  /** The name under which the records are stored. */
  readonly name: string;
  /** Runs on every record that is read: brings one that an older version wrote up to date. */
  upgrade?(record: T): void;
  /** The record's scores, kept at commit and read with `call.board(name, collection)`. */
  scores?(record: T): Scores;
}

const names = new Set<string>();

/** Declares a collection. Commands reach its records with `call.shared(collection)`. */
export function collection<T extends object>(
  name: string,
  rules: Omit<Collection<T>, 'name'> = {},
): Collection<T> {
  if (names.has(name)) throw new Error(`Two collections are named "${name}"`);
  names.add(name);
  return { name, ...rules };
}
