/*
 * Answers skill lookups without data: by id or level with undefined, and the full list with an
 * empty array. A caller can loop over the list but must check a single record.
 */
import { Singleton } from '#main/core/Singleton';
import type { DebuffParam } from '#main/tables/triggers/DebuffParam';

export interface SkillUnlockExcelData {
  id: number;
  name: string;
  desc: string;
  icon: string;
  unlockLevel: number;
  speed: number;
  range_type: number;
  range: number;
  group: number;
  series: number;
  ability: number;
  attr: readonly string[];
  debuffs: readonly DebuffParam[];
  /**
   * Being a method, it can't come from plain row data; whatever builds a record has to implement
   * it.
   */
  getAttribute(): number;
}

/** Legacy skills. The data files no longer exist, so every lookup is empty. */
export class ExcelSkillUnlocks extends Singleton<ExcelSkillUnlocks>() {
  getSkillUnlockExcelDataById(_id: number): SkillUnlockExcelData | undefined {
    return undefined;
  }

  getSkillUnlockInfo(): readonly SkillUnlockExcelData[] {
    return [];
  }

  getUnlockSkillByLevel(_level: number): SkillUnlockExcelData | undefined {
    return undefined;
  }
}
