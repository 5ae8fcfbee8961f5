import { ExcelMMonster } from '#main/tables/monsters/ExcelMMonster';
import { ExcelMMonsterAttributes } from '#main/tables/monsters/ExcelMMonsterAttributes';
import type { MMonsterExcelData } from '#main/tables/monsters/MMonsterExcelData';

/** Returns a map's rows of these monsters and of all that they split into or summon. */
export function withOffspring(listIds: Iterable<number>, map: number): MMonsterExcelData[] {
  const all = new Set(listIds);
  for (const id of all) {
    for (const { monster } of ExcelMMonsterAttributes.Inst.getDataById(id)?.debuffs ?? []) all.add(monster);
  }
  return [...all].flatMap((id) => ExcelMMonster.Inst.getDataByListIdAndMap(id, map) ?? []);
}
