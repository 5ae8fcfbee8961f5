/*
 * Finds a channel's row in the `ChannelFeature` table through the inherited `lastWith`; the result
 * may be undefined, so callers must allow for that.
 */
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { SearchableConfigs } from '#main/tables/store/SearchableConfigs';

/** The features that each channel offers. */
export class ChannelFeatureConfig extends SearchableConfigs<'ChannelFeature'> {
  constructor() {
    super('ChannelFeature', ['name']);
  }

  GetChannelTypeConfig(channelId: string | number): ConfigRow<'ChannelFeature'> | undefined {
    return this.lastWith('channel_id', channelId);
  }
}
