import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { ItemNumStruct } from '#main/tables/items/ItemNumStruct';
import type { Cells } from '#main/tables/store/TableRow';
import { DebuffParam } from '#main/tables/triggers/DebuffParam';

/** Reads one field of a row, by default from the cell of the same name. */
export type Column<T = unknown> = (row: Cells, field: string) => T;

export type RowClass<Row> = new (row: Cells) => Row;

/** Returns a base class for rows, whose constructor reads these columns. */
export function rowOf<Columns extends Record<string, Column>>(columns: Columns) {
  class Row {
    constructor(row: Cells) {
      for (const field in columns) Reflect.set(this, field, columns[field](row, field));
    }
  }
  return Row as RowClass<{ [Field in keyof Columns]: ReturnType<Columns[Field]> }>;
}

export function int(cell?: string, fallback = 0): Column<number> {
  return (row, field) => NumberUtil.stringToInt(row[cell ?? field], fallback);
}

export function real(cell?: string, fallback = 0): Column<number> {
  return (row, field) => NumberUtil.stringToFloat(row[cell ?? field], fallback);
}

export function text(cell?: string): Column<string> {
  return (row, field) => StringUtil.stringConvert(row[cell ?? field]);
}

/** Whole numbers, each from the cell of its own name. */
export function ints<Field extends string>(...fields: Field[]): Record<Field, Column<number>> {
  return Object.fromEntries(fields.map((field) => [field, int()])) as Record<Field, Column<number>>;
}

/** An id that must not be 0. */
export function idOf(kind: string, cell?: string): Column<number> {
  return (row, field) => {
    const id = int(cell)(row, field);
    if (id === 0) console.error(`${kind}id不能为空或0!`);
    return id;
  };
}

/** The parts of a cell such as "1|2|3". */
export function texts(cell?: string): Column<string[]> {
  return (row, field) => partsOf(row[cell ?? field]);
}

export function idList(): Column<number[]> {
  return (row, field) => partsOf(row[field]).map((part) => NumberUtil.stringToInt(part));
}

/** The cells "monster1" to "monster4" that the row has. */
export function numbered(cell: string, most: number): Column<number[]> {
  return (row) =>
    upTo(most)
      .filter((n) => `${cell}${n}` in row)
      .map((n) => NumberUtil.stringToInt(row[`${cell}${n}`]));
}

/** The complete item stacks in the cells "item_id1", "item_type1", "item_num1" and so on. */
export function stacks(cell: string, most: number): Column<ItemNumStruct[]> {
  return (row) =>
    upTo(most)
      .filter((n) => hasStack(row, cell, n))
      .map((n) => stackAt(row, cell, n));
}

/** The same, but only those before the first incomplete one. */
export function stacksToGap(cell: string, most: number): Column<ItemNumStruct[]> {
  return (row) => {
    const gap = upTo(most).find((n) => !hasStack(row, cell, n)) ?? most + 1;
    return upTo(gap - 1).map((n) => stackAt(row, cell, n));
  };
}

/** The item stack in cells such as "item_id_1", "item_type_1" and "item_num_1"; empty without a type. */
export function stack(cell: string, ending: string): Column<ItemNumStruct> {
  return (row) => (row[`${cell}_type${ending}`] ? stackAt(row, cell, ending) : new ItemNumStruct());
}

/** An item stack as "id|type|count". */
export function stackText(): Column<ItemNumStruct> {
  return (row, field) => {
    const made = new ItemNumStruct();
    made.initFromString(StringUtil.stringConvert(row[field]));
    return made;
  };
}

const DEBUFF_FIELDS = [
  'range',
  'probability',
  'percentage',
  'distance',
  'traction',
  'time',
  'interval',
  'count',
] as const;

/** Debuffs as parallel lists: the nth part of each cell belongs to the nth id of "debuff_id". */
export function debuffs(cellOf: (field: string) => string, percentage: number): Column<DebuffParam[]> {
  return (row) => {
    const lists = DEBUFF_FIELDS.map((field) => ({ field, parts: partsOf(row[cellOf(field)]) }));
    return partsOf(row.debuff_id).flatMap((part, i) => {
      const debuff = Object.assign(new DebuffParam(), { id: NumberUtil.stringToInt(part) });
      for (const { field, parts } of lists) {
        const missing = field === 'percentage' ? percentage : 0;
        debuff[field] = i < parts.length ? NumberUtil.stringToFloat(parts[i]) : missing;
      }
      return debuff.id > 0 ? [debuff] : [];
    });
  };
}

function hasStack(row: Cells, cell: string, ending: number): boolean {
  return ['id', 'type', 'num'].every((part) => `${cell}_${part}${ending}` in row);
}

function stackAt(row: Cells, cell: string, ending: string | number): ItemNumStruct {
  const [type, num] = ['type', 'num'].map((part) => NumberUtil.stringToInt(row[`${cell}_${part}${ending}`]));
  return new ItemNumStruct(row[`${cell}_id${ending}`] as string, type, num);
}

function partsOf(cell: unknown): string[] {
  return StringUtil.stringToArray2(cell as string | undefined);
}

function upTo(most: number): number[] {
  return Array.from({ length: most }, (_, i) => i + 1);
}
