import { ItemSourceHelper } from '#game/city/items/ItemSourceHelper';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import type { Cost, ShopBox } from '#game/shop/boxes/ShopBox';
import { ShopManager } from '#game/shop/ShopManager';
import { isAwaiting } from '#main/net/spendGuard';
import { isChest, TEN } from '#main/player/boxKinds';
import { ItemManager } from '#main/player/items/ItemManager';
import type { EquipmentReward, GemReward, Listed } from '#main/player/RewardReply';
import type { HeroRecord, HeroSlotRecord } from '#main/player/records';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

export type DrawSize = 1 | typeof TEN;

/** What a draw gave. */
export interface BoxReward {
  items?: readonly Cost[] | null;
  gemList?: Listed<GemReward>;
  equipmentList?: Listed<EquipmentReward>;
  heroList?: Listed<HeroRecord | HeroSlotRecord>;
}

/** Seconds from "again" to the next draw, while the reward pop closes. */
export const AGAIN_DELAY = 0.5;

export const isDrawing = (): boolean => isAwaiting('global_open_shop_box', 'global_exchange');

/**
 * Checks price and limit, and sends the draw; returns whether it left. A large draw shrinks to the draws left
 * today.
 */
export function drawBox(
  box: ShopBox,
  size: DrawSize,
  onDrawn: (reward: BoxReward) => void,
  onFailed: () => void = () => {},
): boolean {
  if (isDrawing()) return false;
  const count = Math.min(size, box.drawsLeft);
  if (count <= 0) {
    TipsMgr.show('cqcsyyw');
    return false;
  }
  const { currency, byKeys } = box.priceOf(count);
  if (!byKeys && ItemManager.Instance.GetItemCount(currency.id) < currency.count) {
    ItemSourceHelper.showItemLack(currency.id);
    return false;
  }
  const done = (reward: BoxReward) => {
    SmartGiftPushMgr.Instance.recordGemBoxConsume(box.id, byKeys ? count : 0, byKeys ? 0 : currency.count);
    if (count === TEN) ShopManager.Instance.setWishCount(box.id, 1);
    onDrawn(reward);
  };
  ShopManager.Instance.BuyItem(String(box.row._id), count, done, onFailed, 'box', isChest(box.id));
  return true;
}
