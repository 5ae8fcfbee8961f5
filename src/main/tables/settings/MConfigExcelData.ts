import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** A setting with parsed values. A missing number is 0 here, but undefined in `systemConfigs`. */
export class MConfigExcelData {
  id: string;
  integerValue: number;
  stringValue: string;
  // biome-ignore lint/suspicious/noExplicitAny: each setting has a form of its own, known to who asks for it
  jsonValue: any;

  parsingData(row: TableRow): this {
    const cells = new CellReader('Config', row);
    this.id = row._id;
    this.integerValue = cells.int('integerValue');
    this.stringValue = cells.text('stringValue');
    this.jsonValue = cells.raw('jsonValue');
    return this;
  }

  toString(): string {
    return `{id:${this.id}, integerValue:${this.integerValue}, stringValue:${this.stringValue}, jsonValue:${JSON.stringify(this.jsonValue)}}`;
  }
}
