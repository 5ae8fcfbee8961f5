import type { Row, Table, Text } from '#bundles/excel/table';
import { tableModules } from '#tableModules';

/** One text of the static data as it is delivered. */
export interface TranslateRow {
  id: string;
  cn: string;
  tw: string;
  en: string;
  isUpdate: number;
}

export type WireRow = { _id: string } & Record<string, unknown>;

/** The static data that the server serves: the version, the texts, and the rows of every table by name. */
export interface StaticData {
  version: { version: number };
  translate: TranslateRow[];
  [table: string]: WireRow[] | TranslateRow[] | { version: number };
}

/** Increment for every change that running clients must pick up. */
export const dataVersion = 1;

/** Sorted by name, so the data doesn't depend on module discovery order. */
export const allTables: readonly Table[] = tableModules
  .flatMap((module) => module.default)
  .sort((a, b) => (a.name < b.name ? -1 : 1));

const isText = (cell: unknown): cell is Text =>
  typeof cell === 'object' && cell !== null && 'cn' in cell && 'en' in cell;

function wireRow(row: Row): WireRow {
  const wire: WireRow = { _id: String(row._id) };
  for (const [column, cell] of Object.entries(row)) {
    if (column !== '_id' && cell !== undefined && cell !== null && !isText(cell)) wire[column] = cell;
  }
  return wire;
}

function textRows({ name, rows }: Table): TranslateRow[] {
  return rows.flatMap((row) =>
    Object.entries(row).flatMap(([column, cell]) => {
      if (!isText(cell)) return [];
      const id = row._id === '' ? `${name}:${column}` : `${name}:${column}:${row._id}`;
      return [{ id, cn: cell.cn, tw: '', en: cell.en, isUpdate: 0 }];
    }),
  );
}

/** Builds the static data object from all table modules. */
export function staticData(source: readonly Table[] = allTables): StaticData {
  const data: StaticData = { version: { version: dataVersion }, translate: source.flatMap(textRows) };
  for (const { name, rows, textsOnly } of source) if (!textsOnly) data[name] = rows.map(wireRow);
  return data;
}
