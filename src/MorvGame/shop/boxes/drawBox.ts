import { type Cost, demandPayment } from '#game/city/items/purse';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import type { ShopBox } from '#game/shop/boxes/ShopBox';
import { payInstead } from '#game/shop/payInstead';
import { ShopManager } from '#game/shop/ShopManager';
import { isAwaiting } from '#main/net/spendGuard';
import { isChest, TEN } from '#main/player/boxKinds';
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

/** Seconds from "again" to the next draw, while the reward pop-up closes. */
export const AGAIN_DELAY = 0.5;

export const isDrawing = (): boolean => isAwaiting('global_open_shop_box', 'global_exchange');

interface DrawSteps {
  onSent(): void;
  onDrawn(reward: BoxReward): void;
  onFailed?(): void;
}

/**
 * Checks price and limit, and sends the draw, after a question if the keys don't suffice. A large draw shrinks to
 * the draws left today.
 */
export function drawBox(box: ShopBox, size: DrawSize, steps: DrawSteps): void {
  if (isDrawing()) return;
  const count = Math.min(size, box.drawsLeft);
  if (count <= 0) {
    TipsMgr.show('cqcsyyw');
    return;
  }
  const { currency, keys, byKeys } = box.priceOf(count);
  if (byKeys) sendDraw(box, count, steps);
  else if (demandPayment(currency)) payInstead(keys, currency, () => sendDraw(box, count, steps));
}

function sendDraw(box: ShopBox, count: number, { onSent, onDrawn, onFailed = () => {} }: DrawSteps): void {
  const { currency, byKeys } = box.priceOf(count);
  const done = (reward: BoxReward) => {
    SmartGiftPushMgr.Instance.recordGemBoxConsume(box.id, byKeys ? count : 0, byKeys ? 0 : currency.count);
    if (count === TEN) ShopManager.Instance.setWishCount(box.id, 1);
    onDrawn(reward);
  };
  onSent();
  ShopManager.Instance.BuyItem(String(box.row._id), count, done, onFailed, 'box', isChest(box.id));
}
