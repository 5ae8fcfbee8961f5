/*
 * Declares the requests for outfits: listing, activating, upgrading and wearing them, and
 * assigning their skills within a plan.
 */
import { gameRequest, type Id, noData } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/player/player';

const bySkin = (skinId: string) => ({ skinId });

export const HttpSkinList = gameRequest(ProtoCmd.CmdSkinList, noData);
/** An outfit comes with its avatar. */
export const HttpSkinActive = gameRequest(ProtoCmd.CmdActiveSkin, bySkin, {
  // A reply without `headInfo` leaves the stored avatars and frames alone.
  read: ({ headInfo }) => headInfo && player().hGlobal.headerInfo.updateData(headInfo),
});
export const HttpSkinUpgradeStar = gameRequest(ProtoCmd.CmdSkinUpgradeStar, bySkin);
/** Applies to the equipment plan that is active when the request is queued. */
export const HttpUseSkin = gameRequest(ProtoCmd.CmdUseSkin, (skinId: string) => ({
  planId: player().hEquipments.planId,
  skinId,
}));
/**
 * The caller names the plan here, unlike in `HttpUseSkin`, which reads it from the player's
 * equipment.
 */
export const HttpUseSkinSkill = gameRequest(
  ProtoCmd.CmdUseSkinSkill,
  (planId: Id, slotId: Id, skillId: Id) => ({ slotId, skillId, planId }),
);
export const HttpUnUseSkinSkill = gameRequest(ProtoCmd.CmdUnUseSkinSkill, (planId: Id, slotId: Id) => ({
  slotId,
  planId,
}));
export const HttpSetUseSkill = gameRequest(ProtoCmd.skin_selUseSkillPlan, (planId: Id) => ({ planId }));
