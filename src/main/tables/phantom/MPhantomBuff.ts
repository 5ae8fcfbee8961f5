/*
 * Parses a row from one of three tables into the same shape. The kind picks the table name for the
 * cell reader, then decides how the grades are read and whether the first grade rewrites the
 * description.
 */
import { MMonsterDebuffExcelData } from '#main/tables/monsters/MMonsterDebuffExcelData';
import { CellReader } from '#main/tables/store/CellReader';
import type { TableRow } from '#main/tables/store/TableRow';

/** Phantom buff kinds. Each has its own table. */
export const PhantomBuffKind = { Buff: 1, Buff2: 2, Debuff: 3 } as const;
export type PhantomBuffKind = (typeof PhantomBuffKind)[keyof typeof PhantomBuffKind];

/**
 * Keyed by the values of PhantomBuffKind, so a new kind needs an entry here too.
 */
const TABLES = { 1: 'phatombuff', 2: 'phatombuff2', 3: 'phatomdebuff' } as const;

/** A buff or debuff that a phantom boss can carry. */
export class MPhantomBuff {
  id: string;
  icon: string;
  buffGrade1: MMonsterDebuffExcelData[];
  name: string;
  desc: string;

  parsingData(row: TableRow, kind: PhantomBuffKind): this {
    const cells = new CellReader(TABLES[kind], row);
    this.id = cells.text('_id');
    this.icon = cells.text('icon');
    this.name = cells.translated('name');
    this.desc = cells.translated('desc');
    if (kind === PhantomBuffKind.Buff2) {
      this.buffGrade1 = MMonsterDebuffExcelData.parseList(cells.objects('buffGrade1'));
    } else {
      this.buffGrade1 = MMonsterDebuffExcelData.parseList(cells.filledList('buffGrade1'));
      // Needs buffGrade1 and the translated desc to be set already. With an empty list there is no
      // first grade, and the translated text stays as it is.
      this.desc = this.buffGrade1[0]?.makeDesc(this.desc) ?? this.desc;
    }
    return this;
  }
}
