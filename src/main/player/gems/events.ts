import type { GemstoneData } from '#main/player/gems/GemstoneData';
import type { GemPlanChange } from '#main/player/gems/HGemstones';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';

declare module '#main/core/events/MessageManager' {
  interface Messages {
    MSG_LOGIC_SYNC_GEM: [gem: GemstoneData];
    AddNewGemstone: [model: NewGemstoneModel];
    /** The gems that changed; a socket that was empty has no id. */
    UpdateGem: [uids: (string | undefined)[]];
    GemSystemUpdateGemPlan: [change: GemPlanChange];
    MosaicGemstoneChanged: [];
    updateBag: [];
  }
}
