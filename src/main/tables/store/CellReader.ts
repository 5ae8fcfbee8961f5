import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import type { AnyRow, Cells, TableRow } from '#main/tables/store/TableRow';
import type { Column, TableName, TextColumn } from '#main/tables/store/Tables';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';

/**
 * Reads the cells of one row. Empty cells return the default; invalid cells are logged and return the
 * default.
 */
export class CellReader<Name extends TableName> {
  private readonly row: AnyRow;

  constructor(
    private readonly table: Name,
    row: TableRow,
  ) {
    this.row = row as AnyRow;
  }

  /** Returns the unparsed cell. */
  raw(column: Column<Name>): unknown {
    return this.row[column];
  }

  /** Returns true if the cell has a value, including 0. */
  has(column: Column<Name>): boolean {
    return !isEmpty(this.row[column]);
  }

  int(column: Column<Name>, fallback = 0): number {
    return this.checked(column, NumberUtil.stringToInt(this.row[column], Number.NaN), fallback);
  }

  float(column: Column<Name>, fallback = 0): number {
    return this.checked(column, NumberUtil.stringToFloat(this.row[column], Number.NaN), fallback);
  }

  text(column: Column<Name>, fallback = ''): string {
    return StringUtil.stringConvert(this.row[column], fallback);
  }

  /**
   * Returns a translated column's text in the current language, falling back to the value stored in the row.
   */
  translatedOrStored(column: TextColumn<Name>): string {
    return this.translated(column) || StringUtil.stringConvert(this.row[column]);
  }

  /** Returns a translated column's text in the current language, or "" if there is none. */
  translated(column: TextColumn<Name>): string {
    return TranslateConfigs.GetTranslateString(this.table, column, this.row._id) ?? '';
  }

  /** Parses a list of ids that other tables key as integers. */
  ids(column: Column<Name>): number[] {
    return this.list(column).map((id) => NumberUtil.stringToInt(id));
  }

  /** An item-stack list: `{id, count, rtype}` each. */
  stacks(column: Column<Name>): ItemNumStruct[] {
    return this.objects(column).map((item) => {
      const stack = new ItemNumStruct();
      stack.parsingJson(item);
      return stack;
    });
  }

  /** The debuffs that a skill, a card or an upgrade effect applies. */
  debuffs(column: Column<Name>): DebuffParam[] {
    return this.objects(column).map((entry) => {
      const param = new DebuffParam();
      param.parsingData01(entry);
      return param;
    });
  }

  /** The objects of a list cell. */
  objects<T = Cells>(column: Column<Name>): readonly T[] {
    const list = this.list<T>(column);
    const objects = list.filter((element) => typeof element === 'object' && element !== null);
    if (objects.length < list.length) this.report(column, 'holds more than objects; the rest is left out');
    return objects;
  }

  /** Like `objects`, but reports an error if the list is empty. */
  filledList(column: Column<Name>): readonly Cells[] {
    const objects = this.objects(column);
    if (objects.length === 0) this.report(column, 'needs at least one element');
    return objects;
  }

  /** Returns the elements of a list cell. `T` is the element type the table's format specifies. */
  list<T>(column: Column<Name>): readonly T[] {
    const cell = this.row[column];
    if (Array.isArray(cell)) return cell;
    if (!isEmpty(cell)) this.report(column, 'is no list; it is taken as empty');
    return [];
  }

  private checked(column: Column<Name>, value: number, fallback: number): number {
    if (!Number.isNaN(value)) return value;
    if (!isEmpty(this.row[column])) this.report(column, `is no number; ${fallback} is used`);
    return fallback;
  }

  private report(column: Column<Name>, fault: string): void {
    const cell = JSON.stringify(this.row[column]);
    console.error(
      `Static data: table "${this.table}", row "${this.row._id}", column "${column}": ${cell} ${fault}.`,
    );
  }
}

function isEmpty(cell: unknown): boolean {
  return cell === undefined || cell === null || cell === '' || cell === false;
}
