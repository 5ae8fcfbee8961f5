import { skillLevelKey } from '#main/tables/skills/skillLevelKey';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** The cost of upgrading a skill to a level. */
export class MSkillUpgradeConsumptionExcelData {
  /** Skill and level as stored: "101_3". */
  str_index: string;
  /** The skill id; undefined if the row id can't be parsed. */
  id: number | undefined;
  level: number;
  /** The coin item. */
  species: string;
  consumptionCoins: number;
  /** The skill's drawings. */
  drawing: string;
  consumptionDrawings: number;

  parsingData01(row: TableRow): this {
    const cells = new CellReader('SkillUpgradeConsumption', row);
    const key = skillLevelKey(row);
    this.str_index = row._id;
    this.id = key?.id;
    this.level = key?.level ?? 0;
    this.species = cells.text('species');
    this.consumptionCoins = cells.int('consumptionCoins');
    this.drawing = cells.text('drawing');
    this.consumptionDrawings = cells.int('consumptionDrawings');
    return this;
  }
}
