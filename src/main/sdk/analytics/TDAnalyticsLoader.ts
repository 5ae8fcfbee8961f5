import { buildFlags, system } from '#engine/system';
import { type AnalyticsClient, silentClient } from '#main/sdk/analytics/AnalyticsClient';
import { ReportClient } from '#main/sdk/analytics/ReportClient';
import { isInWechat } from '#main/sdk/wechat/runtime';

export class TDAnalyticsLoader {
  /** Only the native app and the WeChat mini game send analytics. */
  static load(): AnalyticsClient {
    return system.isNative || buildFlags.WECHAT || isInWechat() ? new ReportClient() : silentClient;
  }
}
