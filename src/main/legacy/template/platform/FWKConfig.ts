type Row = ReadonlyMap<string, string>;
type Group = ReadonlyMap<string, Row>;

const groups = new Map<string, Group>();

/** Named groups of rows, loaded from text. All values are text. */
const FWKConfig = {
  getConfigGroup: (name: string): Group => groups.get(name) ?? new Map(),

  isConfigHasRow: (name: string, id: unknown): boolean => FWKConfig.getConfigGroup(name).has(String(id)),

  getConfigRow: (name: string, id: unknown): Row =>
    FWKConfig.getConfigGroup(name).get(String(id)) ?? new Map(),

  getConfigValue: (name: string, id: unknown, column: string, byDefault = ''): string =>
    FWKConfig.getConfigRow(name, id).get(column) || byDefault,

  /** Loads an array of objects. */
  loadJsonConfig(text: string, name: string): void {
    const rows: unknown = JSON.parse(text);
    if (!Array.isArray(rows) || !rows.length) return;
    const loaded = rows
      .filter((row) => row && Object.hasOwn(row, 'id'))
      .map((row): Row => new Map(Object.entries(row).map(([column, value]) => [column, textOf(value)])))
      .filter((row) => row.get('id'));
    store(name, loaded);
  },

  /** Loads a table with tabs between its cells. The second line describes the columns. */
  loadCustomConfig(text: string, name: string): void {
    const [columns, notes, ...rows] = text.split(/\r\n|\r|\n/).map((line) => line.split('\t'));
    if (!rows.length || !columns.includes('id') || notes.length !== columns.length) return;
    const loaded = rows
      .filter((cells) => cells.join('\t'))
      .map((cells): Row => new Map(columns.map((column, i) => [column, cells[i] ?? ''])));
    store(name, loaded);
  },
};

export default FWKConfig;

/** The first group of a name and the first row of an id win. */
function store(name: string, rows: readonly Row[]): void {
  if (groups.has(name)) return;
  const group = new Map<string, Row>();
  for (const row of rows) {
    const id = row.get('id')!;
    if (!group.has(id)) group.set(id, row);
  }
  groups.set(name, group);
}

function textOf(value: unknown): string {
  try {
    return String(value ?? '');
  } catch (error) {
    console.error(error);
    return '';
  }
}
