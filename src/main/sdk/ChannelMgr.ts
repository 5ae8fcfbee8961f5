import { Singleton } from '#main/core/Singleton';
import { analytics } from '#main/sdk/analytics';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';

/** Starts the channel layer, before the first game state. */
export class ChannelMgr extends Singleton<ChannelMgr>() {
  initialize(): void {
    analytics.start?.();
    SDKMgr.Inst.initialize();
    NativeMgr.Inst.initialize();
  }
}
