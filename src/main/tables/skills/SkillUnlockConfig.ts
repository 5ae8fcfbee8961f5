/*
 * Searches the unlock rows by player level or by skill; the single-row lookups return null when
 * nothing matches.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The player levels at which skills unlock. */
export class SkillUnlockConfig extends SearchableConfigs<'SkillUnlock'> {
  GetUnlockLevelConfig(level: string | number): ConfigRow<'SkillUnlock'> | null {
    return this.firstWith('level', level) ?? null;
  }

  getConfigBySkillId(skillId: string | number): ConfigRow<'SkillUnlock'> | null {
    // A skill id given as "101" is searched for as the number 101.
    return this.firstWith('unlockSkills', Number(skillId)) ?? null;
  }

  // Nothing calls the members below

  GetAllUnlockLevelConfig(level: number): ConfigRow<'SkillUnlock'>[] {
    // The limit is inclusive: level 5 keeps rows for 3 and 5 but not 6.
    return this.GetArrConfig().filter((row) => Number(row.level) <= level);
  }
}
