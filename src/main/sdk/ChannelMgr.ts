import { features } from '#main/core/features';
import { Singleton } from '#main/core/Singleton';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';

/** Initialises the channel SDK before the first game state. */
export class ChannelMgr extends Singleton<ChannelMgr>() {
  initialize(): void {
    features.analytics?.start();
    SDKMgr.Inst.initialize();
    NativeMgr.Inst.initialize();
  }
}
