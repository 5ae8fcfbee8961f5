/*
 * Declares the requests for skills, their study and their achievements. Most build a small body
 * from one id; the achievement list also stores its reply in the player's record.
 */
import { gameRequest, type Id, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

const byId = (id: Id) => ({ id });

export const HttpSkillList = gameRequest(ProtoCmd.CmdSkillList, noData);
/**
 * The id becomes a string here, so 12 is sent as "12", whereas `byId` passes it on unchanged.
 */
export const HttpSkillUpgrade = gameRequest(ProtoCmd.CmdSkillUpgrade, (skillId: Id) => ({
  skillId: String(skillId),
}));
export const HttpSkillStudy = gameRequest(ProtoCmd.CmdSkillStudy, byId);
export const HttpSkillStudyEnd = gameRequest(ProtoCmd.CmdSkillStudyEnd, byId);
export const HttpSkillSecretStudy = gameRequest(ProtoCmd.CmdSkillSecretStudy, noData);
export const HttpSkillTaskGetSkillAchievement = gameRequest('task_get_skill_achievement', noData, {
  update: 'none',
  read: (reply) => player().hAchievement.updateSkillAchievement(reply),
});
export const HttpSkillTaskPickSkillAchievement = gameRequest(
  'task_pick_skill_achievement',
  (achievementId: Id) => ({ achievementId }),
);
