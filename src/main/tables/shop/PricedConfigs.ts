import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Offers with a price in the currency of each region. */
export class PricedConfigs extends SearchableConfigs {
  /** The price as it is shown. */
  getAmount(id: string | number): string | number | undefined {
    const row = this.map[id];
    if (!row) return undefined;
    return BuildConfig.BuildType === EnumBuildType.CN ? row.amountInYuan : row.amountInCents / 100;
  }
}
