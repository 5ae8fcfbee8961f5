import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Rewards of a repeated event, one set for each of its templates. */
export class TemplateRewardConfig<
  Name extends 'SkillResearchLvReward' | 'SkillResearchWheelReward',
> extends SearchableConfigs<Name> {
  GetConfigsByTemplateId(templateId: string | number): ConfigRow<Name>[] {
    return this.rowsWith('templateId', templateId);
  }
}
