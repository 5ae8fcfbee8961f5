import { withOffspring } from '#game/battle/enemies/withOffspring';
import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

/** The treasure chest looks the same on every map. */
export const chestMonster = (): MMonsterExcelData | undefined =>
  ExcelMMonster.Inst.getDataByListIdAndMap(systemConfigs.Box_Monster_Id, 1);

/** Returns every monster that can appear in a level: those of its waves, their offspring and the chest. */
export function monstersOfLevel(level: number): MMonsterExcelData[] {
  const listIds = new Set<number>();
  for (let wave = ExcelMLevelWave.Inst.getTotalWavesInLevel(level); wave > 0; wave--) {
    const row = ExcelMLevelWave.Inst.getDataById(level, wave);
    if (row) for (const id of [row.boss, ...row.monster.monsters.map(({ id }) => id)]) listIds.add(id);
  }
  const rows = withOffspring(listIds, ExcelMLevel.Inst.getDataById(level)?.map ?? 1);
  return [...rows, chestMonster()].filter((row) => row !== undefined);
}
