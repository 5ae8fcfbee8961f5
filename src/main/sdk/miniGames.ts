import { Core } from '#main/core/Core';
import type { BaseSDK } from '#main/sdk/BaseSDK';
import { byteDance } from '#main/sdk/bytedance/runtime';
import { EmArea } from '#main/sdk/EmChannel';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { wechat } from '#main/sdk/wechat/runtime';

interface MiniGame {
  channel: string;
  /** The builds that are made for it. */
  platforms: readonly string[];
  isHere(): boolean;
  load(): Promise<new () => BaseSDK>;
}

/** The channels of the mini-game platforms. A browser never loads their SDKs. */
const miniGames: readonly MiniGame[] = [
  {
    channel: 'wechat',
    platforms: ['wechat', 'quicksdk_wx'],
    isHere: () => !!wechat().login,
    load: () => import('#main/sdk/wechat/WechatSDK').then(({ WechatSDK }) => WechatSDK),
  },
  {
    channel: 'bytedance',
    platforms: ['tiktok'],
    isHere: () => !!byteDance(),
    load: () => import('#main/sdk/bytedance/ByteDanceSDK').then(({ ByteDanceSDK }) => ByteDanceSDK),
  },
];

/** The mini game that the client runs in or is built for. */
export function findMiniGame(): MiniGame | undefined {
  const { operationPlatform } = Core.config.game;
  return miniGames.find(({ isHere, platforms }) => isHere() || platforms.includes(operationPlatform));
}

/** Makes its SDK the current one. */
export async function enterMiniGame({ channel, load }: MiniGame): Promise<void> {
  const SDK = await load();
  SDKMgr.adapters[channel] = () => new SDK();
  SDKMgr.Inst.setSDKPlatformId(channel, EmArea.MiniGame);
}
