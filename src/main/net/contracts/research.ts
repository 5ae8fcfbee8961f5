import { contract, reply } from '#main/net/contract';
import type { ResearchRecord } from '#main/net/contracts/calendar';
import { id, whole } from '#main/net/shape';

/** The activity type of the skill research, which is also the `shopType` of its packs. */
export const SKILL_RESEARCH = 601;
export const MOST_DRAWS = 100;

/** The values of `isFree`. */
export const LevelReward = { free: 1, paid: 2 } as const;

/** An item, or the row of "SkillResearchSelectReward" that names one for each skill. */
export interface Prize {
  id?: string;
  replace?: string;
  count: number;
}

export interface ResearchReply {
  SkillResearch: ResearchRecord;
}

/** A row of "SkillResearchWheelReward" that a draw hit. */
export interface WheelResult {
  id: string;
}

export const researchContracts = {
  /** Skill 0 clears the target. */
  task_selectSkillResearch: contract({ typ: id, skillId: whole() }, reply<ResearchReply>()),
  /** Diamonds pay for the tickets that the player lacks. */
  task_drawSkillResearchWheel: contract(
    { typ: id, count: whole(1, MOST_DRAWS) },
    reply<ResearchReply & { WheelList: WheelResult[] }>(),
  ),
  /** Claims all tickets earned with daily activity points. */
  task_pickSkillResearchActivity: contract({ typ: id }, reply<ResearchReply>()),
  task_pickSkillResearchLv: contract(
    { typ: id, SkillResearchLvId: id, isFree: whole(LevelReward.free, LevelReward.paid) },
    reply<ResearchReply>(),
  ),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof researchContracts> {}
}
