import { looseEquals } from '#main/core/util/looseEquals';
import { ConfigsBase } from '#main/tables/store/ConfigsBase';

interface ResearchReward {
  id: string;
  count: number;
  /** Id of the row in this table that defines the actual reward. */
  replace?: string | number;
}

/** Rewards that depend on the skill which the player chose to research. */
export class SkillResearchSelectRewardConfig extends ConfigsBase<'SkillResearchSelectReward'> {
  GetReplace(skill: string | number | undefined, item: ResearchReward): ResearchReward {
    const row = item.replace ? this.map[item.replace] : undefined;
    if (!row) return item;
    const choices = row.reward ?? [];
    const chosen = choices.find((choice) => looseEquals(choice.skill, skill));
    return { id: chosen?.id ?? row.alternativeIcon, count: item.count };
  }
}
