/*
 * Splits the monster table into the guide's two lists and remembers which one is chosen.
 * `chooseIndex` starts undefined, so the first choice counts as a change and fills its list.
 */
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';
import { MonsterType } from '#main/tables/monsters/MonsterType';

/** 1 is the list of basic monsters, 2 that of all others. */
export type MonsterList = 1 | 2;

export class CastleMonsterGuideModel {
  chooseIndex: MonsterList | undefined;
  normalEnemies: MMonsterExcelData[] = [];
  /** The highest kind first. */
  specialEnemies: MMonsterExcelData[] = [];

  initData(): void {
    // A row with `show` 0 appears in neither list.
    const shown = [...ExcelMMonster.Inst.getAllMonsterData().values()].filter(({ show }) => show !== 0);
    this.normalEnemies = shown.filter(({ type }) => type === MonsterType.Ordinary);
    // `filter` has made a new array, so sorting it in place leaves the table alone.
    this.specialEnemies = shown
      .filter(({ type }) => type !== MonsterType.Ordinary)
      .sort((a, b) => b.type - a.type);
  }

  getEnemies(list: MonsterList): readonly MMonsterExcelData[] {
    return list === 1 ? this.normalEnemies : this.specialEnemies;
  }
}
