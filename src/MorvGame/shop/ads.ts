import { monthlyCardSpecialIsValid, offerSpecialCard } from '#game/shop/monthCards';
import { ShopManager } from '#game/shop/ShopManager';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { SDKMgr } from '#main/sdk/SDKMgr';

export interface AdOutcome {
  /** `watched` is false if a privilege skipped the video. */
  earned(watched: boolean): void;
  /** The player has already been told why. */
  failed?(): void;
}

export function adsAreOpen(): boolean {
  return ShopManager.Instance.advOpen;
}

/** Whether the player has to watch a video for its reward. */
export function playsVideos(): boolean {
  return adsAreOpen() && !ShopManager.Instance.checkAD();
}

/** Where there are no videos, only the special month card earns their rewards. */
export function canClaimAdRewards(): boolean {
  return adsAreOpen() || monthlyCardSpecialIsValid();
}

export function adRewardsAreFree(): boolean {
  return !playsVideos() && canClaimAdRewards();
}

/** Whether the special month card would spare a video, or earn what no video can. */
export function cardHelpsWithAds(): boolean {
  return !adRewardsAreFree();
}

/** Plays a rewarded video, unless the player may skip it. */
export function watchAd({ earned, failed }: AdOutcome): void {
  if (!ShopManager.Instance.checkAD()) {
    playVideo({ earned, failed });
  } else if (canClaimAdRewards()) {
    earned(false);
  } else {
    offerSpecialCard();
    failed?.();
  }
}

function playVideo({ earned, failed }: AdOutcome): void {
  const refuse = (key: 'combat_card_ad_watch_error1' | 'double_bonus_ad_error') => () => {
    Core.gui.toast(textByKey(key));
    failed?.();
  };
  SDKMgr.Inst.openAd({
    cpAdId: '',
    success: () => earned(true),
    fail: refuse('combat_card_ad_watch_error1'),
    error: refuse('double_bonus_ad_error'),
  });
}
