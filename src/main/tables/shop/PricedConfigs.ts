import { lang } from '#main/lang/Language';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

interface Price {
  amountInYuan: number;
  amountInCents: number;
}

/** Offers with a price in the currency of each region. */
export class PricedConfigs<
  Name extends 'rechargeRewardGift' | 'rechargeRewardGift2' | 'LimitShopGift' | 'DailyGift' | 'LimitTimeShop',
> extends SearchableConfigs<Name> {
  /** Returns the display price. */
  getAmount(id: string | number): string | number | undefined {
    const row = this.map[id] as Price | undefined;
    if (!row) return undefined;
    return lang.showsYuan ? row.amountInYuan : row.amountInCents / 100;
  }
}
