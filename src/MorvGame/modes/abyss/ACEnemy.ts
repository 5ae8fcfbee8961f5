import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

/** One of the three kinds of monster of an abyss layer. */
export class ACEnemy {
  private readonly row: MMonsterExcelData | undefined;

  /** `id` is a list id. */
  constructor(
    readonly id: number,
    readonly map: number,
  ) {
    this.row = ExcelMMonster.Inst.getDataByListIdAndMap(id, map);
  }

  /** The key in the monster list. */
  get monsterId(): string {
    return this.row?.id ?? '';
  }

  get image(): string {
    return this.row?.image ?? '';
  }
}
