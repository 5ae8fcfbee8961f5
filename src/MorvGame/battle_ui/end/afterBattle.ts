import { storage } from '#engine/system';
import { GuideId } from '#game/guide/GuideId';
import { GuideSwitch } from '#game/guide/GuideSwitch';
import { startLesson } from '#game/guide/lessons';
import { offerLater } from '#game/recharge/quietOffers';
import { ShopManager } from '#game/shop/ShopManager';
import { GameTime } from '#main/core/time/GameTime';
import { Morv } from '#main/player/Morv';
import { hasPassed, highestPassedLevel } from '#main/player/progress/highestPassedLevel';
import { SPlayer } from '#main/player/SPlayer';
import { systemConfigs } from '#main/tables/initConfig';
import { UIe } from '#main/ui/RES';
import { ONLINE_LEVEL, UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const FIRST_GIFT = { id: '1001', fromLevel: 3, toLevel: 8 } as const;

/** Starts the guides and opens the features that the player's highest level has just unlocked. */
export function afterVictory(): void {
  const { hEquipments } = SPlayer.Inst;
  const level = highestPassedLevel();
  const handOver = startGuides(level);
  if (level === systemConfigs.Equipment_plan2_open) hEquipments.newPlan(2);
  if (level === systemConfigs.Equipment_plan3_open) hEquipments.newPlan(3);
  if (level === ONLINE_LEVEL) void UIMgrCmpt.Instance.connectLong();
  // Any other gift of the shop waits for the next return to the city.
  if (handOver.action || handOver.deferred)
    ShopManager.Instance.sendOpenGiftInShop(handOver.action, !!handOver.deferred);
}

/** Keeps the first-recharge gift ready for a struggling newcomer, at most once a day. */
export function afterDefeat(): void {
  const level = highestPassedLevel();
  const key = `${SPlayer.Inst.id}_isFirstNotShow`;
  const today = GameTime.GetTodayDate();
  const isDue =
    level >= FIRST_GIFT.fromLevel &&
    level <= FIRST_GIFT.toLevel &&
    hasPassed(systemConfigs.First_Charge_Unlocking) &&
    storage.getItem(key) !== today;
  if (!isDue || ShopManager.Instance.getFirstGiftSales(FIRST_GIFT.id)) return;
  offerLater(UIe.Prefab.firstGiftNew, () => {
    if (ShopManager.Instance.getFirstGiftSales(FIRST_GIFT.id)) return false;
    UIMgrCmpt.Instance.openUnasked(UIe.Prefab.firstGiftNew);
    storage.setItem(key, today);
    return true;
  });
}

/** Returns what has to wait for the shop's gift, and whether that gift has to wait for a guide. */
function startGuides(level: number): { action?: () => void; deferred?: boolean } {
  if (level === 1) {
    const manager = UIMgrCmpt.Instance;
    // The level list leaves its guide step here if it is ready before the end screen closes.
    if (typeof manager.Guide2004 === 'function') manager.Guide2004();
    manager.Guide2004 = true;
    return {};
  }
  if (level === systemConfigs.AlchemyWorkshop_Unlock && GuideSwitch.workshopGuideEnabled) {
    Morv.mainUICtrl.openGuideNode(GuideId.workshop, true);
  }
  if (level === systemConfigs.TeamRaid_unlock) return { action: startLesson };
  startLesson();
  return { deferred: level === systemConfigs.GemBox_Unlocking };
}
