import { skillConfig } from '#main/tables/initConfig';

/** Returns a skill's translated name, or "" for an unknown id. */
export function skillName(id: number): string {
  return skillConfig.GetConfig(id)?.skillName ?? '';
}
