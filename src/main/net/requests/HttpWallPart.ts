/*
 * Declares the requests for the wall: its pieces, upgrades, skills and skins. Those that need one
 * id share `byId`. Device skills go with the fixed plan, while skin skills go with a plan that the
 * caller chooses.
 */
import { gameRequest, type Id, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';

const byId = (id: Id) => ({ id });

/** Wall devices have only one plan. */
const planId = '1';

export const HttpChangePiece = gameRequest(ProtoCmd.wall_changePiece, byId);
/**
 * Takes the skill before the slot; `HttpWallSkinUseSkill` takes the slot first. Both accept the
 * same types, so the compiler won't notice a swap.
 */
export const HttpUseWallSkill = gameRequest(ProtoCmd.wall_skillUse, (skillId: Id, slotId: Id) => ({
  planId,
  slotId,
  skillId,
}));
export const HttpRemoveWallSkill = gameRequest(ProtoCmd.wall_skillRemoval, (slotId: Id) => ({
  planId,
  slotId,
}));
export const HttpUpgradeWallSkill = gameRequest(ProtoCmd.wall_upgradeSkill, byId);
export const HttpUpgradeWall = gameRequest(ProtoCmd.wall_upgradeBreak, noData);
export const HttpWallInfo = gameRequest(ProtoCmd.wall_getInfo, noData);
export const HttpWallSkillUpgrade = gameRequest(ProtoCmd.wall_skill_level_up, byId);
export const HttpUnLockWallSkin = gameRequest(ProtoCmd.wall_skin_unlock, byId);
export const HttpChangeWallSkin = gameRequest(ProtoCmd.wall_skin_change, byId);
export const HttpRemoveWallSkin = gameRequest(ProtoCmd.wall_skin_unload, byId);
export const HttpUpgradeWallSkin = gameRequest(ProtoCmd.wall_skin_level_up, byId);
/**
 * The parameter `planId` hides the constant of the same name, so the caller's plan is sent.
 */
export const HttpWallSkinUseSkill = gameRequest(
  ProtoCmd.wall_useSkill,
  (planId: Id, slotId: Id, skillId: Id) => ({ planId, slotId, skillId }),
);
/**
 * Here, too, the parameter hides the constant.
 */
export const HttpWallSkinUnUseSkill = gameRequest(ProtoCmd.wall_removalSkill, (planId: Id, slotId: Id) => ({
  planId,
  slotId,
}));
export const HttpSelectWallSkinSkillPlan = gameRequest(ProtoCmd.wall_selectSkillPlan, (planId: Id) => ({
  planId,
}));
