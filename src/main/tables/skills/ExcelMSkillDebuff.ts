import { Caption } from '#main/lang/codeTexts/Caption';
import { textByIndex } from '#main/lang/textByKey';
import { MSkillDebuffExcelData } from '#main/tables/skills/MSkillDebuffExcelData';
import { RowTable } from '#main/tables/store/RowTable';
import type { AnyRow, TableRow } from '#main/tables/store/TableRow';

/** Skills depend on this debuff, so it must exist even if the table lacks it. */
const LASTING_DAMAGE = 416;

/** The debuffs that skills apply. */
export class ExcelMSkillDebuff extends RowTable<number, MSkillDebuffExcelData> {
  static readonly Inst = new ExcelMSkillDebuff();

  parsingJsonData(rows: readonly AnyRow[]): void {
    super.parsingJsonData(rows);
    if (this.map.has(LASTING_DAMAGE)) return;
    super.parsingJsonData([
      {
        _id: String(LASTING_DAMAGE),
        name: textByIndex(Caption.ongoingDamage),
        series: 3,
        damageCalculation: 0.03,
        injuryFrequency: 0.1,
        repeatedApplication: 4,
      },
    ]);
  }

  protected read(row: TableRow): MSkillDebuffExcelData {
    return new MSkillDebuffExcelData().parsingData01(row);
  }
}
