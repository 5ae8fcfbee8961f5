import type { TableName, Tables, Text } from '#main/tables/store/Tables';

/** A row of a `ConfigsBase`: a copy whose translated columns hold texts in the current language. */
export type ConfigRow<Name extends TableName> = {
  -readonly [C in keyof Tables[Name]]: Translated<Tables[Name][C]>;
};

type Translated<Cell> = Cell extends Text ? string : Cell;
