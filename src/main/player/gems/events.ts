import type { GemstoneData } from '#main/player/gems/GemstoneData';
import type { GemPlanChange } from '#main/player/gems/HGemstones';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    MSG_LOGIC_SYNC_GEM: [gem: GemstoneData];
    AddNewGemstone: [model: NewGemstoneModel];
    /** Uids of the changed gems; undefined for a socket that was empty. */
    UpdateGem: [uids: (string | undefined)[]];
    GemSystemUpdateGemPlan: [change: GemPlanChange];
    MosaicGemstoneChanged: [];
    updateBag: [];
  }
}
