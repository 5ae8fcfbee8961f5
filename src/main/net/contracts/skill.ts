/*
 * Declares the requests for skills, skill achievements and the synthetic atlas. Upgrading and
 * studying both return a single `SkillRecord`, while `skill_get_skills` returns the whole
 * `SkillsPart`.
 */
import { contract, reply } from '#main/net/contract';
import { id } from '#main/net/shape';
import type { Keyed, SkillAchievementRecord, SkillRecord, SkillsPart, TasksPart } from '#main/player/records';

type Atlas = Pick<TasksPart, 'SkillSyntheticAtlas'>;

/**
 * The two requests that claim rewards, `task_pick_skill_achievement` and
 * `task_pickSyntheticAtlasReward`, declare no reply fields of their own, unlike the rest.
 */
export const skillContracts = {
  skill_get_skills: contract({}, reply<{ skills: SkillsPart }>()),
  skill_upgrade: contract({ skillId: id }, reply<{ skillInfo: SkillRecord }>()),
  skill_secret_study: contract({}, reply<{ skillInfo: SkillRecord }>()),
  task_get_skill_achievement: contract({}, reply<{ SkillAchieve: Keyed<SkillAchievementRecord> }>()),
  task_pick_skill_achievement: contract({ achievementId: id }),
  task_getSyntheticAtlas: contract({}, reply<Atlas>()),
  task_setSyntheticAtlas: contract({ id, skillId: id }, reply<Atlas>()),
  task_pickSyntheticAtlasReward: contract({ id }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof skillContracts> {}
}
