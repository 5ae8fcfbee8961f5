import { BuildConfig, EnumBuildType } from '#main/core/config/BuildConfig';
import { looseEquals } from '#main/core/util/looseEquals';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** Which builds sell a package. */
enum Channel {
  Every,
  AllButTaiwan,
  Taiwan,
}

/** The diamond packages. */
export class GoldShopConfigs extends SearchableConfigs<'GoldShop'> {
  // Nothing calls the members below

  /** The packages of an activity that this build sells; 0 for the ordinary ones. */
  GetAll(activity: string | number): ConfigRow<'GoldShop'>[] {
    const packages = this.rowsWith('activity', activity);
    if (!this.GetArrConfig().some(({ channel }) => channel)) return packages;
    const ownChannel = BuildConfig.BuildType === EnumBuildType.TW ? Channel.Taiwan : Channel.AllButTaiwan;
    return packages.filter(
      ({ channel }) => looseEquals(channel, Channel.Every) || looseEquals(channel, ownChannel),
    );
  }
}
