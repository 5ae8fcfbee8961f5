import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import type { Cells, TableRow } from '#main/tables/store/TableRow';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** Reads the cells of one row. An empty cell gives the default; one that can't be read gives it too, and a line in the log. */
export class CellReader {
  constructor(
    private readonly table: string,
    private readonly row: TableRow,
  ) {}

  int(column: string, fallback = 0): number {
    return this.checked(column, NumberUtil.stringToInt(this.row[column], Number.NaN), fallback);
  }

  float(column: string, fallback = 0): number {
    return this.checked(column, NumberUtil.stringToFloat(this.row[column], Number.NaN), fallback);
  }

  text(column: string, fallback = ''): string {
    return StringUtil.stringConvert(this.row[column], fallback);
  }

  /** The text of a translated column in the run's language, "" when there is none. */
  translated(column: string): string {
    return TranslateConfigs.GetTranslateString(this.table, column, this.row._id) ?? '';
  }

  /** A list of ids that other tables have as whole numbers. */
  ids(column: string): number[] {
    return this.list(column).map((id) => NumberUtil.stringToInt(id));
  }

  /** An item-stack list: `{id, count, rtype}` each. */
  stacks(column: string): ItemNumStruct[] {
    return this.objects(column).map((item) => {
      const stack = new ItemNumStruct();
      stack.parsingJson(item);
      return stack;
    });
  }

  /** The debuffs that a skill, a card or an upgrade effect applies. */
  debuffs(column: string): DebuffParam[] {
    return this.objects(column).map((entry) => {
      const param = new DebuffParam();
      param.parsingData01(entry);
      return param;
    });
  }

  /** The objects of a list cell. */
  objects<T = Cells>(column: string): readonly T[] {
    const list = this.list<T>(column);
    const objects = list.filter((element) => typeof element === 'object' && element !== null);
    if (objects.length < list.length) this.report(column, 'holds more than objects; the rest is left out');
    return objects;
  }

  /** The objects of a list cell whose readers need at least one. */
  filledList(column: string): readonly Cells[] {
    const objects = this.objects(column);
    if (objects.length === 0) this.report(column, 'needs at least one element');
    return objects;
  }

  /** The elements of a list cell; `T` is what the table's format promises. */
  list<T>(column: string): readonly T[] {
    const cell = this.row[column];
    if (Array.isArray(cell)) return cell;
    if (!isEmpty(cell)) this.report(column, 'is no list; it is taken as empty');
    return [];
  }

  private checked(column: string, value: number, fallback: number): number {
    if (!Number.isNaN(value)) return value;
    if (!isEmpty(this.row[column])) this.report(column, `is no number; ${fallback} is used`);
    return fallback;
  }

  private report(column: string, fault: string): void {
    const cell = JSON.stringify(this.row[column]);
    console.error(
      `Static data: table "${this.table}", row "${this.row._id}", column "${column}": ${cell} ${fault}.`,
    );
  }
}

function isEmpty(cell: unknown): boolean {
  return cell === undefined || cell === null || cell === '' || cell === false;
}
