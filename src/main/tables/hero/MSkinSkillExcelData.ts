import { JsonUtil } from '#main/core/util/JsonUtil';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A fashion's skill, with its values for stars 1 to 5. */
export class MSkinSkillExcelData {
  id: string;
  name: string;
  /** Contains the placeholders {X}, {Y} and {cd}. */
  desc: string;
  icon: string;
  /** The values for {X} and {Y}. */
  value1: number[];
  value2: number[];
  value3: number[];
  value4: number[];
  value5: number[];
  /** Cooldown in seconds by star. */
  cd: number[];

  parsingData(row: TableRow): this {
    const cells = new CellReader('SkinSkill', row);
    this.id = cells.text('_id');
    this.name = cells.translated('name');
    this.desc = cells.translated('desc');
    this.icon = cells.text('icon');
    this.value1 = numbers(cells.raw('value1'));
    this.value2 = numbers(cells.raw('value2'));
    this.value3 = numbers(cells.raw('value3'));
    this.value4 = numbers(cells.raw('value4'));
    this.value5 = numbers(cells.raw('value5'));
    this.cd = numbers(cells.raw('cd'));
    return this;
  }
}

/** Parses a cell such as "[120,300]". */
function numbers(cell: unknown): number[] {
  if (Array.isArray(cell)) return cell.map(Number);
  return JsonUtil.stringConvertToArray(cell === undefined || cell === null ? undefined : String(cell));
}
