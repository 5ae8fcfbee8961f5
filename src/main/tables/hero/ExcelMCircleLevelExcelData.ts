import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

interface Cost {
  id: string;
  count: number;
}

/** One level of the rune circle. */
export class ExcelMCircleLevelExcelData {
  _id: string;
  /** Name and picture of the level's bonus. */
  skillName: string;
  skillIcon: string;
  /** Chance and damage of critical hits that the level adds, in thousandths. */
  burstRateBonus: number;
  blastBonus: number;
  /** The same for the breakthrough at this level. */
  breakThroughBonus1: number;
  breakThroughBonus2: number;
  /** Cost to upgrade to the next level; undefined on the last level. */
  fragmentConsumption: readonly Cost[] | undefined;
  /** Breakthrough cost; undefined on levels without a breakthrough. */
  breakThroughConsumption: readonly Cost[] | undefined;
  /** Attributes that the level raises, and by how much. */
  AttributesType1: string;
  AttributesType2: string;
  AttributesTypeParameter1: number;
  AttributesTypeParameter2: number;

  get id(): string {
    return this._id;
  }

  parsingData(row: TableRow): this {
    const cells = new CellReader('CircleLevel', row);
    this._id = row._id;
    this.skillName = cells.translated('skillname');
    this.skillIcon = cells.text('skillicon');
    this.burstRateBonus = cells.int('burstRateBonus');
    this.blastBonus = cells.int('blastBonus');
    this.breakThroughBonus1 = cells.int('breakThroughBonus1');
    this.breakThroughBonus2 = cells.int('breakThroughBonus2');
    this.fragmentConsumption = unlessEmpty(cells.list('fragmentConsumption'));
    this.breakThroughConsumption = unlessEmpty(cells.list('breakThroughConsumption'));
    this.AttributesType1 = cells.text('AttributesType1');
    this.AttributesType2 = cells.text('AttributesType2');
    this.AttributesTypeParameter1 = cells.float('AttributesTypeParameter1');
    this.AttributesTypeParameter2 = cells.float('AttributesTypeParameter2');
    return this;
  }
}

function unlessEmpty(costs: readonly Cost[]): readonly Cost[] | undefined {
  return costs.length > 0 ? costs : undefined;
}
