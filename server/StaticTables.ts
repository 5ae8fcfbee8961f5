import { createHash } from 'node:crypto';
import { strToU8, zipSync } from 'fflate';
import type { Column, SettingName, TableName, WireRow } from '#main/tables/store/Tables';

/** A row of the named table. */
export type TableRow<Name extends TableName> = WireRow<Name>;

/** An item stack, in table format. */
export interface Stack {
  id: string;
  count: number;
  /** 0 or absent: item, 1: equipment, 2: gem (id format "gem_slot_quality"), 3: hero, 4: package. */
  rtype?: number;
}

/** Returns a cell's numeric value, or 0 if it isn't a number. */
export const numberOf = (cell: unknown): number => Number(cell ?? 0) || 0;

/** The game's tables: served to clients in one archive, and read here for costs, limits and rewards. */
export class StaticTables {
  /** Changes with the content, so clients can cache an archive indefinitely. */
  readonly version: number;
  private readonly text: string;
  private readonly byId = new Map<string, Map<string, unknown>>();
  private packed?: Uint8Array;

  constructor(private readonly data: Readonly<Record<string, unknown>>) {
    this.text = JSON.stringify(data);
    this.version = (createHash('sha256').update(this.text).digest().readUInt32BE() >>> 2) + 1;
  }

  get archive(): Uint8Array {
    this.packed ??= zipSync({ 'ABC.txt': strToU8(this.text) }, { level: 6 });
    return this.packed;
  }

  rows<Name extends TableName>(table: Name): readonly TableRow<Name>[] {
    const rows = this.data[table];
    return Array.isArray(rows) ? rows : [];
  }

  row<Name extends TableName>(table: Name, id: string | number): TableRow<Name> | undefined {
    let rows = this.byId.get(table);
    if (!rows) {
      rows = new Map(this.rows(table).map((row) => [String((row as { _id?: unknown })._id), row]));
      this.byId.set(table, rows);
    }
    return rows.get(String(id)) as TableRow<Name> | undefined;
  }

  number<Name extends TableName>(table: Name, id: string | number, column: Column<Name>): number {
    return numberOf(this.row(table, id)?.[column]);
  }

  /** Returns a row's list of rewards or costs. */
  stacks<Row extends object>(row: Row | undefined, column: keyof Row): Stack[] {
    const cell = row?.[column];
    if (!Array.isArray(cell)) return [];
    return cell.map(({ id, count, rtype }) => ({
      id: String(id),
      count: numberOf(count),
      rtype: numberOf(rtype),
    }));
  }

  /** Returns an integer from the settings table. */
  setting(name: SettingName, fallback: number): number {
    const row = this.row('Config', name);
    const cell = row?.integerValue ?? row?.stringValue;
    return cell === undefined || cell === '' ? fallback : numberOf(cell);
  }

  settingStacks(name: SettingName): Stack[] {
    return this.stacks(this.row('Config', name), 'jsonValue');
  }

  /** Returns a setting that is a list or an object. */
  settingValue(name: SettingName): unknown {
    return this.row('Config', name)?.jsonValue;
  }
}
