import { createHash } from 'node:crypto';
import { strToU8, zipSync } from 'fflate';

export type TableRow = Readonly<Record<string, unknown>>;

/** An amount of something, as tables write it. */
export interface Stack {
  id: string;
  count: number;
  /** 0 or absent: item, 1: equipment, 2: gem, whose id reads "gem_slot_quality", 4: package. */
  rtype?: number;
}

/** The number that a cell holds; 0 for anything else. */
export const numberOf = (cell: unknown): number => Number(cell ?? 0) || 0;

/** The game's tables: served to clients in one archive, and read here for costs, limits and rewards. */
export class StaticTables {
  /** Changes with the content, so that clients may keep an archive for good. */
  readonly version: number;
  private readonly text: string;
  private readonly byId = new Map<string, Map<string, TableRow>>();
  private packed?: Uint8Array;

  constructor(private readonly data: Readonly<Record<string, unknown>>) {
    this.text = JSON.stringify(data);
    this.version = (createHash('sha256').update(this.text).digest().readUInt32BE() >>> 2) + 1;
  }

  get archive(): Uint8Array {
    this.packed ??= zipSync({ 'ABC.txt': strToU8(this.text) }, { level: 6 });
    return this.packed;
  }

  rows(table: string): readonly TableRow[] {
    const rows = this.data[table];
    return Array.isArray(rows) ? rows : [];
  }

  row(table: string, id: string | number): TableRow | undefined {
    let rows = this.byId.get(table);
    if (!rows) {
      rows = new Map(this.rows(table).map((row) => [String(row._id), row]));
      this.byId.set(table, rows);
    }
    return rows.get(String(id));
  }

  number(table: string, id: string | number, column: string): number {
    return numberOf(this.row(table, id)?.[column]);
  }

  /** A row's list of rewards or costs. */
  stacks(row: TableRow | undefined, column: string): Stack[] {
    const cell = row?.[column];
    if (!Array.isArray(cell)) return [];
    return cell.map(({ id, count, rtype }) => ({
      id: String(id),
      count: numberOf(count),
      rtype: numberOf(rtype),
    }));
  }

  /** A whole number of the settings table. */
  setting(name: string, fallback: number): number {
    const row = this.row('Config', name);
    const cell = row?.integerValue ?? row?.stringValue;
    return cell === undefined || cell === '' ? fallback : numberOf(cell);
  }

  settingStacks(name: string): Stack[] {
    return this.stacks(this.row('Config', name), 'jsonValue');
  }
}
