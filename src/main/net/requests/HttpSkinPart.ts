import { gameRequest, type Id } from '#main/net/http/gameRequest';
import { ProtoCmd } from '#main/net/ProtoCmd';
import { player } from '#main/net/requestContext';
import type { Keyed, Reply, SkinRecord, SkinSkillSlot } from '#main/player/records';

type Changed = Reply & { skinInfo?: SkinRecord };
type Slots = Reply & { useSkill: Keyed<Keyed<SkinSkillSlot>> };

const bySkin = (skinId: string) => ({ skinId });

export const HttpSkinList = gameRequest(ProtoCmd.CmdSkinList);
export const HttpSkinActive = gameRequest<[skinId: string], Changed>(ProtoCmd.CmdActiveSkin, bySkin);
export const HttpSkinUpgradeStar = gameRequest<[skinId: string], Changed>(
  ProtoCmd.CmdSkinUpgradeStar,
  bySkin,
);
/** For the equipment plan that is in use when the request is queued. */
export const HttpUseSkin = gameRequest<[skinId: string], Reply & { skinList: Keyed<SkinRecord> }>(
  ProtoCmd.CmdUseSkin,
  (skinId) => ({ planId: player().hEquipments.planId, skinId }),
);
export const HttpUseSkinSkill = gameRequest<[planId: Id, slotId: Id, skillId: Id], Slots>(
  ProtoCmd.CmdUseSkinSkill,
  (planId, slotId, skillId) => ({ slotId, skillId, planId }),
);
export const HttpUnUseSkinSkill = gameRequest<[planId: Id, slotId: Id], Slots>(
  ProtoCmd.CmdUnUseSkinSkill,
  (planId, slotId) => ({ slotId, planId }),
);
export const HttpSetUseSkill = gameRequest(ProtoCmd.skin_selUseSkillPlan, (planId: Id) => ({ planId }));
