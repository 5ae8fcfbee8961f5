import { listedPriceText } from '#game/recharge/prices';
import type { PackRow } from '#game/recharge/push/giftTiers';
import { SmartGiftPushMgr } from '#game/recharge/push/SmartGiftPushMgr';
import { NO_SUCH_GOODS, recharge } from '#game/recharge/RechargeManager';
import { Core } from '#main/core/Core';
import { ProductType } from '#main/net/contracts/orders';
import { shopNewConfig } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';

/** `unit` follows a price that the row holds as a bare number. */
export function packPrice({ payCost, payId }: PackRow, unit = ''): string {
  return payCost ? `${payCost}${unit}` : listedPriceText(payId);
}

/** `onBought` receives the next tier, if the push goes on. */
export function buyPack(pack: PackRow | undefined, onBought: (next: PackRow | undefined) => void): void {
  if (!pack?._id) return;
  if (!shopNewConfig.GetConfig(pack._id)) {
    Core.gui.toast(NO_SUCH_GOODS);
    return;
  }
  const onOk = () => onBought(SmartGiftPushMgr.Instance.markBought(pack._id));
  recharge.CreateOrder(pack._id, ProductType.PushedPack, onOk, () => TipsMgr.show('gmsb'));
}
