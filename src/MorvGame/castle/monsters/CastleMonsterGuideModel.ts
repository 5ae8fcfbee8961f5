import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

/** 1 is the list of basic monsters, 2 that of all others. */
export type MonsterList = 1 | 2;

export const MonsterKind = { Basic: 1, Elite: 2, Boss: 3, Special: 4 } as const;

export class CastleMonsterGuideModel {
  chooseIndex: MonsterList | undefined;
  normalEnemies: MMonsterExcelData[] = [];
  /** The highest kind first. */
  specialEnemies: MMonsterExcelData[] = [];

  initData(): void {
    const shown = [...ExcelMMonster.Inst.getAllMonsterData().values()].filter(({ show }) => show !== 0);
    this.normalEnemies = shown.filter(({ type }) => type === MonsterKind.Basic);
    this.specialEnemies = shown
      .filter(({ type }) => type !== MonsterKind.Basic)
      .sort((a, b) => b.type - a.type);
  }

  getEnemies(list: MonsterList): readonly MMonsterExcelData[] {
    return list === 1 ? this.normalEnemies : this.specialEnemies;
  }
}
