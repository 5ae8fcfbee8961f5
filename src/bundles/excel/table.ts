/** A text that players see, in both languages. It reaches the client through the translate rows. */
export interface Text {
  cn: string;
  en: string;
}

export const text = (cn: string, en: string): Text => ({ cn, en });

/** Cells are written as what they mean; the build turns them into the wire form. */
export type Cell =
  | string
  | number
  | boolean
  | Text
  | readonly unknown[]
  | { readonly [key: string]: unknown }
  | null
  | undefined;

export type Row = { readonly _id: string | number } & { readonly [column: string]: Cell };

/** One table of the static data. Its module exports it as default and is named after it. */
export interface Table {
  readonly name: string;
  readonly rows: readonly Row[];
  /** The table is known by its texts alone; no rows are delivered. */
  readonly textsOnly?: boolean;
}

export const table = (name: string, rows: readonly Row[]): Table => ({ name, rows });

/** Texts that belong to no table row: they are found by name, column and id, or by name and column when `_id` is "". */
export const texts = (name: string, rows: readonly Row[]): Table => ({ name, rows, textsOnly: true });

/** Rows that follow a curve: one call for each number from `from` to `to`. */
export function curve<T>(from: number, to: number, row: (n: number) => T): T[] {
  return Array.from({ length: to - from + 1 }, (_, i) => row(from + i));
}
