/*
 * Parses an affix row into three buff lists and fetches its texts on demand. `parsingData` must
 * run first, since the texts are looked up by `id` and `getDesc` reads the lists.
 */
import { TranslateConfigs } from '#main/lang/TranslateConfigs';
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** An affix of the abyss: the buffs that its monsters carry at grades I to III. */
export class MAbyssBuffGradeExcelData {
  id: number;
  buffGrade1: MMonsterDebuffExcelData[];
  buffGrade2: MMonsterDebuffExcelData[];
  buffGrade3: MMonsterDebuffExcelData[];
  private nameText: string | undefined;
  private descText: string | undefined;

  /**
   * The first text found is kept, so a later language change doesn't reach it; an undefined result
   * is looked up again at the next read.
   */
  get name(): string | undefined {
    this.nameText ??= TranslateConfigs.GetTranslateString('AbyssBuffGrade', 'name', this.id);
    return this.nameText;
  }

  get desc(): string | undefined {
    this.descText ??= TranslateConfigs.GetTranslateString('AbyssBuffGrade', 'desc', this.id);
    return this.descText;
  }

  /** Returns the description filled with a grade's values. Grade 0 is treated as grade 1. */
  getDesc(grade: number): string | undefined {
    // Grades above 2 all take the third list, so 3 and 4 give the same text.
    const buffs = grade <= 1 ? this.buffGrade1 : grade === 2 ? this.buffGrade2 : this.buffGrade3;
    // Only the first buff fills the description; with an empty list the text is returned unfilled.
    return buffs.length > 0 ? buffs[0].makeDesc(this.desc) : this.desc;
  }

  parsingData(row: TableRow): this {
    const cells = new CellReader('AbyssBuffGrade', row);
    this.id = cells.int('_id');
    this.buffGrade1 = MMonsterDebuffExcelData.parseList(cells.filledList('buffGrade1'));
    this.buffGrade2 = MMonsterDebuffExcelData.parseList(cells.filledList('buffGrade2'));
    this.buffGrade3 = MMonsterDebuffExcelData.parseList(cells.filledList('buffGrade3'));
    return this;
  }
}
