import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One rune of the circle. Its id is also the item whose copies raise its star. */
export class ExcelMCircleRunesExcelData {
  _id: string;
  name: string;
  /** The name on the circle. */
  Cname: string;
  desc: string;
  /** Cooldown reduction in tenths. */
  minishCD: number;
  /** The rune's two values at each star: "12/5". */
  star1: string;
  star2: string;
  star3: string;
  star4: string;
  star5: string;
  dmgValue: number;
  skillCount: number;
  /** Name of the skill picture that the rune shows. */
  skill: string;

  get id(): string {
    return this._id;
  }

  parsingData(row: TableRow): this {
    const cells = new CellReader('CircleRunes', row);
    this._id = row._id;
    this.name = cells.translated('name');
    this.Cname = cells.translated('Cname');
    this.desc = cells.translated('desc');
    this.minishCD = cells.int('minishCD');
    this.star1 = cells.text('star1');
    this.star2 = cells.text('star2');
    this.star3 = cells.text('star3');
    this.star4 = cells.text('star4');
    this.star5 = cells.text('star5');
    this.dmgValue = cells.int('dmgValue');
    this.skillCount = cells.int('skillCount');
    this.skill = cells.text('skill');
    return this;
  }
}
