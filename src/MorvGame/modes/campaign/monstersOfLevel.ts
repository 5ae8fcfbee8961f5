import { ExcelMLevel } from '#main/tables/campaign/ExcelMLevel';
import { ExcelMLevelWave } from '#main/tables/campaign/ExcelMLevelWave';
import { systemConfigs } from '#main/tables/initConfig';
import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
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
  for (const id of listIds) {
    for (const { monster } of ExcelMMonsterAttributes.Inst.getDataById(id)?.debuffs ?? [])
      listIds.add(monster);
  }
  const map = ExcelMLevel.Inst.getDataById(level)?.map ?? 1;
  const rows = Array.from(listIds, (id) => ExcelMMonster.Inst.getDataByListIdAndMap(id, map));
  return [...rows, chestMonster()].filter((row) => row !== undefined);
}
