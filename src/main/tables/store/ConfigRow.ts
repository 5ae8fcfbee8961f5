/** A row that an untyped table hands out: a copy whose translated columns hold the texts of the run's language. */
export interface ConfigRow {
  _id: string;
  // biome-ignore lint/suspicious/noExplicitAny: the columns are the data's own; who reads a table knows its columns
  [column: string]: any;
}
