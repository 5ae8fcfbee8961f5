import { MSkillUpgradeEffectExcelData } from '#main/tables/MSkillUpgradeEffectExcelData';
import { RowTable } from '#main/tables/RowTable';
import type { TableRow } from '#main/tables/TableRow';

/** The effects that skills gain with their levels. */
export class ExcelMSkillUpgradeEffect extends RowTable<number, MSkillUpgradeEffectExcelData> {
  static readonly Inst = new ExcelMSkillUpgradeEffect();

  parsingJsonData(rows: readonly TableRow[]): void {
    this.clear();
    super.parsingJsonData(rows);
  }

  protected read(row: TableRow): MSkillUpgradeEffectExcelData {
    return new MSkillUpgradeEffectExcelData().parsingData01(row);
  }
}
