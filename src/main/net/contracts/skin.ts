/*
 * Declares the requests for owning, upgrading and wearing skins, and for placing skills in the
 * slots of a plan. Changes to the slots return `useSkill`, the others mostly skin records.
 */
import { contract, reply } from '#main/net/contract';
import { id, whole } from '#main/net/shape';
import { planId } from '#main/net/sharedFields';
import type { HeadInfo, Keyed, SkinPart, SkinRecord } from '#main/player/records';

/**
 * Slots count from 1, so 1, 2 and 3 are accepted and 0 is not.
 */
const skinSlot = whole(1, 3);

/**
 * `skin_enable` and `skin_upStar` return one record, but `skin_used` returns the whole list, so a
 * caller can't handle the replies alike.
 */
export const skinContracts = {
  skin_list: contract({}, reply<{ skinList: Keyed<SkinRecord> }>()),
  skin_enable: contract({ skinId: id }, reply<{ skinInfo: SkinRecord; headInfo?: HeadInfo }>()),
  skin_upStar: contract({ skinId: id }, reply<{ skinInfo: SkinRecord }>()),
  skin_used: contract({ planId, skinId: id }, reply<{ skinList: Keyed<SkinRecord> }>()),
  skin_useSkill: contract({ planId, slotId: skinSlot, skillId: id }, reply<Pick<SkinPart, 'useSkill'>>()),
  skin_removalSkill: contract({ planId, slotId: skinSlot }, reply<Pick<SkinPart, 'useSkill'>>()),
  skin_selUseSkillPlan: contract({ planId }),
};

declare module '#main/net/contract' {
  interface Commands extends Family<typeof skinContracts> {}
}
