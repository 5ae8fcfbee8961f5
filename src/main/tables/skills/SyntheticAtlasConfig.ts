import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The card combinations of the skills. */
export class SyntheticAtlasConfig extends SearchableConfigs<'SyntheticAtlas'> {
  // Nothing calls the members below

  GetInitSkillById(skillId: string | number): ConfigRow<'SyntheticAtlas'>[] {
    return this.rowsWith('initialSkills', skillId);
  }
}
