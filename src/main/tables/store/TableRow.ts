/** One row of the static data as the server sends it. Cells are text, numbers, lists or objects. */
export interface TableRow {
  readonly _id: string;
  readonly [column: string]: unknown;
}

/** An object inside a cell or a data file. */
export type Cells = Readonly<Record<string, unknown>>;
