/*
 * Supplies the row reader for a number-keyed table of skill upgrade effects; `read` creates a new
 * record and returns the result of its `parsingData01`.
 */
import { FreshTable } from '#main/tables/FreshTable';
import { MSkillUpgradeEffectExcelData } from '#main/tables/MSkillUpgradeEffectExcelData';
import type { TableRow } from '#main/tables/TableRow';

/** The effects that skills gain with their levels. */
export class ExcelMSkillUpgradeEffect extends FreshTable<number, MSkillUpgradeEffectExcelData> {
  static readonly Inst = new ExcelMSkillUpgradeEffect();

  protected read(row: TableRow): MSkillUpgradeEffectExcelData {
    return new MSkillUpgradeEffectExcelData().parsingData01(row);
  }
}
