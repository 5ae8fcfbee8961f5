import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/net/requestContext';
import type { Reply, SkillRecord } from '#main/player/records';

type Raised = Reply & { skillInfo: SkillRecord };

const byId = (id: Id) => ({ id });

export const HttpSkillList = gameRequest(ProtoCmd.CmdSkillList);
export const HttpSkillUpgrade = gameRequest<[skillId: Id], Raised>(ProtoCmd.CmdSkillUpgrade, (skillId) => ({
  skillId: String(skillId),
}));
export const HttpSkillStudy = gameRequest(ProtoCmd.CmdSkillStudy, byId);
export const HttpSkillStudyEnd = gameRequest(ProtoCmd.CmdSkillStudyEnd, byId);
export const HttpSkillSecretStudy = gameRequest<[], Raised>(ProtoCmd.CmdSkillSecretStudy);
export const HttpSkillTaskGetSkillAchievement = gameRequest('task_get_skill_achievement', undefined, {
  update: 'none',
  read: (reply) => player().hAchievement.updateSkillAchievement(reply),
});
export const HttpSkillTaskPickSkillAchievement = gameRequest(
  'task_pick_skill_achievement',
  (achievementId: Id) => ({ achievementId }),
);
