import type { TableName, Text } from '#main/tables/store/Tables';

export type { Text };

export const text = (cn: string, en: string): Text => ({ cn, en });

/** Any row. Cells hold natural values; the build converts them to the wire format. */
export interface Row {
  readonly _id: string | number;
}

/** One table of the static data. Its module exports it as default and is named after it. */
export interface Table<R extends Row = Row> {
  readonly name: string;
  readonly rows: readonly R[];
  /** Only the table's texts are delivered, not its rows. */
  readonly textsOnly?: boolean;
  /** The table is intentionally empty. */
  readonly isEmpty?: boolean;
}

export interface TableModule {
  default: Table | readonly Table[];
}

export const table = <R extends Row>(name: string, rows: readonly R[]): Table<R> => ({ name, rows });

/**
 * Texts without a table row. They are looked up by name, column and id, or by name and column when `_id` is
 * "".
 */
export const texts = <R extends Row>(name: string, rows: readonly R[]): Table<R> => ({
  name,
  rows,
  textsOnly: true,
});

/**
 * Tables that have a reader but no rows. They are delivered empty, so the client doesn't report them as
 * missing.
 */
export const emptyTables = (...names: TableName[]): Table[] =>
  names.map((name) => ({ name, rows: [], isEmpty: true }));

/** Generates one row for each number from `from` to `to`. */
export function curve<T>(from: number, to: number, row: (n: number) => T): T[] {
  return Array.from({ length: to - from + 1 }, (_, i) => row(from + i));
}

/** A single cell with a computed column name. */
export const column = <Name extends string, T>(name: Name, cell: T) => ({ [name]: cell }) as Record<Name, T>;

/**
 * The columns "val1", "val2" and so on, to be spread into a row. A spread loses an index signature, so the type has
 * the single key "val#", which `ColumnsOf` expands.
 */
export function numbered<Prefix extends string, T>(prefix: Prefix, cells: readonly T[]) {
  const columns = Object.fromEntries(cells.map((cell, i) => [`${prefix}${i + 1}`, cell]));
  return columns as Record<`${Prefix}#`, T>;
}

/**
 * The column types that a table's module declares in `Tables`. A column that some rows lack may be undefined.
 */
export type ColumnsOf<T extends Table> = { _id: string } & {
  [C in Exclude<KeysOf<T['rows'][number]>, '_id'> as Expanded<C>]: C extends `${string}#`
    ? CellOf<T['rows'][number], C> | undefined
    : CellOf<T['rows'][number], C>;
};

type KeysOf<R> = R extends unknown ? keyof R : never;
type Expanded<C> = C extends `${infer Prefix}#` ? `${Prefix}${number}` : C;
type CellOf<R, C> = R extends unknown ? (C extends keyof R ? AbsentIfNull<R[C]> : undefined) : never;
type AbsentIfNull<T> = T extends null ? undefined : T;
