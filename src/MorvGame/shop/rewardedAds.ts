/*
 * Decides how a player gets an ad's reward: through a month card offer, at once, or after a video.
 * `adPickFree` makes that choice, and both claiming routes send the same request, which carries
 * `onGranted`. The special card counts twice, since it opens the rewards where ads are closed and
 * also skips the video.
 */
import { buildFlags } from '#engine/system';
import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpLookAD } from '#main/net/requests/HttpLookAD';
import { NativeMgr } from '#main/sdk/NativeMgr';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const PLATFORMS_WITHOUT_VIDEOS = ['mirtano_test', 'mirtano_apk', 'quicksdk_apk'];
const SPECIAL_MONTH_CARD = 2;

/** Whether this platform offers rewards for ads at all. */
export function adsOpen(): boolean {
  return Core.config.game.operationPlatform !== 'quicksdk_apk';
}

export function canClaimAdRewards(): boolean {
  return adsOpen() || hasSpecialCard();
}

export function offerMonthCard(): void {
  UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.monthCardPop1, SPECIAL_MONTH_CARD, LayerType.PopUp);
}

/** Plays a video where one is due, then claims the ad's reward. Failures are shown as toasts. */
export function adPickFree(adId: string, onGranted: () => void): void {
  const claim = () => C2S.c2h(HttpLookAD.f(adId, true, onGranted));
  if (!canClaimAdRewards()) offerMonthCard();
  else if (skipsVideos()) claim();
  else {
    SDKMgr.Inst.openAd({
      cpAdId: '',
      success() {
        // The claim is sent only once the video has succeeded. The toast tells of the watching,
        // not of the server's answer.
        claim();
        Core.gui.toast(textByKey('combat_card_ad_watch_success'));
      },
      fail: () => Core.gui.toast(textByKey('combat_card_ad_watch_error1')),
      error: () => Core.gui.toast(textByKey('combat_card_ad_watch_error')),
    });
  }
}

/**
 * On "mirtano_apk", for example, ads count as open, yet the reward is claimed without a video.
 */
function skipsVideos(): boolean {
  const hasSdk = NativeMgr.Inst.isSDK() || buildFlags.BYTEDANCE;
  return hasSpecialCard() || !hasSdk || PLATFORMS_WITHOUT_VIDEOS.includes(Core.config.game.operationPlatform);
}

function hasSpecialCard(): boolean {
  // Without the buying feature the player counts as having no card.
  return features.buying?.hasSpecialCard() ?? false;
}
