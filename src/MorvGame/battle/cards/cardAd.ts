import { watchAd } from '#game/battle/shopLink';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';
import { C2S } from '#main/net/C2S';
import { HttpLookAD } from '#main/net/requests/HttpLookAD';

/** Plays a video where one is due, then has the server count it. Failures are shown as toasts. */
export function payWithAd(adId: string, onGranted: () => void, onFailed: () => void): void {
  watchAd({
    earned(watched) {
      C2S.c2h(HttpLookAD.f(adId, true, onGranted, onFailed));
      if (watched) Core.gui.toast(textByKey('combat_card_ad_watch_success'));
    },
    failed: onFailed,
  });
}
