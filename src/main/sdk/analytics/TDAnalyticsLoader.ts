import { buildFlags, system } from '#engine/system';
import { type AnalyticsClient, silentClient } from '#main/sdk/analytics/AnalyticsClient';
import { ReportClient } from '#main/sdk/analytics/ReportClient';

export class TDAnalyticsLoader {
  /** Only the native app and the WeChat mini game send analytics. */
  static load(): AnalyticsClient {
    const isWechat = buildFlags.WECHAT || 'wx' in globalThis;
    return system.isNative || isWechat ? new ReportClient() : silentClient;
  }
}
