/*
 * Supplies `FreshTable` with the conversion from a table row to an upgrade effect; `read` creates
 * a new object on each call, and storage and lookup are left to the base class.
 */
import { MSkillUpgradeEffectExcelData } from '#main/tables/skills/MSkillUpgradeEffectExcelData';
import { FreshTable } from '#main/tables/store/FreshTable';
import type { TableRow } from '#main/tables/store/TableRow';

/** The effects that skills gain with their levels. */
export class ExcelMSkillUpgradeEffect extends FreshTable<number, MSkillUpgradeEffectExcelData> {
  static readonly Inst = new ExcelMSkillUpgradeEffect();

  protected read(row: TableRow): MSkillUpgradeEffectExcelData {
    return new MSkillUpgradeEffectExcelData().parsingData01(row);
  }
}
