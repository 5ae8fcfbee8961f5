/** One row of the static data as the server sends it. Its cells are read through a `CellReader`, which knows the columns. */
export interface TableRow {
  readonly _id: string;
}

/** An object inside a cell or a data file. */
export type Cells = Readonly<Record<string, unknown>>;

/** A row of any table, with untyped cells. */
export type AnyRow = TableRow & Cells;
