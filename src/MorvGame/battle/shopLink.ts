import { Core } from '#main/core/Core';
import { features } from '#main/core/features';
import { GameTime } from '#main/core/time/GameTime';
import { textByKey } from '#main/lang/textByKey';
import { SPlayer } from '#main/player/SPlayer';
import { SDKMgr } from '#main/sdk/SDKMgr';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/** What a battle needs from the shop. */
export interface ShopLink {
  /** False on platforms without rewarded videos. */
  readonly advOpen: boolean;
  /** A gift is waiting until the player returns to the city page. */
  readonly guideFirst: boolean;
  /** Whether a video's reward is granted without the video. */
  checkAD(): boolean;
  /** Opens the month card offer, which emits "GameResume" when it closes. */
  showMonthcardSpecial(): void;
  /** Shows a newly unlocked gift, if there is one, and then runs the action. */
  sendOpenGiftInShop(action: (() => void) | undefined, deferred: boolean): void;
  hasBoughtFirstGift(giftId: string): boolean;
}

declare module '#main/core/features' {
  interface Features {
    shop?: ShopLink;
  }
}

export interface AdOutcome {
  /** `watched` is false if a privilege skipped the video. */
  earned(watched: boolean): void;
  /** The player has already been told why. */
  failed?(): void;
}

const SPECIAL_CARD_OFFER = 2;

export function adsAreOpen(): boolean {
  return features.shop?.advOpen ?? true;
}

/** Where there are no videos, only the special month card earns their rewards. */
export function canClaimAdRewards(): boolean {
  return adsAreOpen() || hasSpecialCard();
}

export function offerMonthCard(): void {
  UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.monthCardPop1, SPECIAL_CARD_OFFER, LayerType.PopUp);
}

/** The month card unlocks the highest game speed. */
export function hasSpeedPrivilege(): boolean {
  return SPlayer.Inst.hGlobal.monthcard > GameTime.TodayZeroSec;
}

/** Plays a rewarded video, unless the player may skip it. */
export function watchAd({ earned, failed }: AdOutcome): void {
  if (!hasSpecialCard() && !features.shop?.checkAD()) {
    playVideo({ earned, failed });
  } else if (canClaimAdRewards()) {
    earned(false);
  } else {
    offerMonthCard();
    failed?.();
  }
}

function hasSpecialCard(): boolean {
  return SPlayer.Inst.hGlobal.monthcard_special > GameTime.Now;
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
