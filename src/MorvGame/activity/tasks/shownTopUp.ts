import { takesMoney } from '#game/recharge/prices';
import { ShopManager } from '#game/shop/ShopManager';
import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { lang } from '#main/lang/Language';
import { rechargeRewardGiftConfig } from '#main/tables/initConfig';

/** Returns the total that the top-up tasks count, in the currency that they show. */
export function shownTopUp(): number {
  if (!takesMoney()) return ShopManager.Instance.recharge_gift_total;
  const total = ShopManager.Instance.getRecharge_gift_total() / 100;
  return BuildConfig.BuildType === EnumBuildType.CN && !lang.showsYuan ? inDollars(total) : total;
}

/**
 * Prices follow no single exchange rate, so this interpolates between the tasks' targets. A target is then
 * reached in dollars exactly when it is in yuan.
 */
function inDollars(yuan: number): number {
  const targets = rechargeRewardGiftConfig.GetArrConfig().toSorted((a, b) => a.amountInYuan - b.amountInYuan);
  const above = targets.find(({ amountInYuan }) => amountInYuan >= yuan) ?? targets.at(-1)!;
  const below = targets[targets.indexOf(above) - 1] ?? { amountInYuan: 0, amountInCents: 0 };
  const share = (yuan - below.amountInYuan) / (above.amountInYuan - below.amountInYuan);
  return Math.floor(below.amountInCents + share * (above.amountInCents - below.amountInCents)) / 100;
}
