import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** One level of the wall. */
export class ExcelWallUpgradeData {
  id: string;
  /** Health added to the wall's base health. */
  wallHP: number;
  /** Damage reduction in percent. */
  reduceDMG: number;
  /** Stones that the level costs. */
  consume: number;
  /** Additional beacon cost on breakthrough levels; undefined on other levels. */
  breakconsume: number | undefined;
  /** Wall skill unlocked at this level, or "" for none. */
  unlockSkill: string;

  parsingData(row: TableRow): this {
    const cells = new CellReader('WallUpgrade', row);
    this.id = row._id;
    this.wallHP = cells.float('wallHP');
    this.reduceDMG = cells.float('reduceDMG');
    this.consume = cells.int('consume');
    this.breakconsume = cells.has('breakconsume') ? cells.int('breakconsume') : undefined;
    this.unlockSkill = cells.text('unlockSkill');
    return this;
  }
}
