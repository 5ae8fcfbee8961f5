import type { JsonAsset } from '#engine/assets';
import type { RowClass } from '#main/legacy/template/tables/columns';
import { asList } from '#main/tables/store/asList';
import type { Cells } from '#main/tables/store/TableRow';

/**
 * A table that reads a JSON document converted from XML. Each `init` adds to its rows; of several rows with the
 * same key, a lookup returns the last.
 */
export abstract class XmlTable<Row> {
  /** All rows in document order. */
  protected readonly list: Row[] = [];
  protected readonly map = new Map<number, Row>();

  constructor(
    /** The names of the elements around the rows, and their own, such as "bullets/index". */
    private readonly path: string,
    private readonly rowClass: RowClass<Row>,
    private readonly key: keyof Row & string,
    private readonly reportsRepeats = false,
  ) {}

  init(asset: JsonAsset): void {
    for (const cells of rowsAt(asset, this.path)) {
      const row = new this.rowClass(cells);
      const key = row[this.key] as number;
      if (this.reportsRepeats && this.map.has(key)) console.error(`重复的技能Id: ${key}`);
      this.add(row);
    }
  }

  protected add(row: Row): void {
    this.list.push(row);
    this.map.set(row[this.key] as number, row);
  }
}

/** An element that occurs only once counts as a list of one. */
export function rowsAt({ name, json }: JsonAsset, path: string): readonly Cells[] {
  const rows = path.split('/').reduce<unknown>((at, element) => (at as Cells | undefined)?.[element], json);
  if (rows === undefined) console.error(`The document "${name}" has no "${path}"`);
  return asList(rows);
}

export function keyed<Row>(
  rows: readonly Cells[],
  rowClass: RowClass<Row>,
  key: keyof Row & string,
): Map<number, Row> {
  return new Map(rows.map((cells) => new rowClass(cells)).map((row) => [row[key] as number, row]));
}
