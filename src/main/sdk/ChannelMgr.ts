import { Singleton } from '#main/core/Singleton';
import { TDAnalyticsMgr } from '#main/sdk/analytics/TDAnalyticsMgr';
import { TDTrackMgr } from '#main/sdk/analytics/TDTrackMgr';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';

/** Initialises the analytics and the channel SDK before the first game state. */
export class ChannelMgr extends Singleton<ChannelMgr>() {
  initialize(): void {
    TDAnalyticsMgr.init();
    TDTrackMgr.init();
    SDKMgr.Inst.initialize();
    NativeMgr.Inst.initialize();
  }
}
