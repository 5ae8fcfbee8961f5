import { MathUtil } from '#main/core/util/MathUtil';
import { lang } from '#main/lang/Language';
import { ExcelMAbyssBuffGrade } from '#main/tables/abyss/ExcelMAbyssBuffGrade';
import type { MAbyssBuffGradeExcelData } from '#main/tables/abyss/MAbyssBuffGradeExcelData';
import type { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';

type Grade = 1 | 2 | 3;

/** One of the three affixes of an abyss run. Its grade rises with the layers. */
export class ACEnemyBuff {
  grade = 1;
  private readonly row: MAbyssBuffGradeExcelData | undefined;

  /** `index` is the affix's slot, from 1. */
  constructor(
    readonly index: number,
    readonly buffId: number,
  ) {
    this.row = ExcelMAbyssBuffGrade.Inst.getDataById(buffId);
  }

  get buffsData(): readonly MMonsterDebuffExcelData[] {
    return this.row?.[`buffGrade${this.knownGrade}`] ?? [];
  }

  get title(): string {
    const gap = lang.currentLanguage === 'en' ? ' ' : '';
    return `${this.row?.name ?? ''}${gap}${'I'.repeat(this.knownGrade)}`;
  }

  get desc(): string {
    return this.row?.getDesc(this.knownGrade) ?? '';
  }

  getContent(): string {
    return `${this.title}${lang.colon}${this.desc}`;
  }

  /** Returns what the affix adds to the monsters' health, per mille. */
  getHPMarkupRatio(): number {
    return this.buffsData.reduce((sum, { hp }) => sum + 1000 * hp, 0);
  }

  private get knownGrade(): Grade {
    return MathUtil.clamp(this.grade, 1, 3) as Grade;
  }
}
