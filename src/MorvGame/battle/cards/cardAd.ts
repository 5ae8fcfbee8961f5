import { adPayment } from '#game/battle/Payment';
import { watchAd } from '#game/shop/ads';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';

/** Plays a video where one is due, then has the server count it. Failures are shown as toasts. */
export function payWithAd(adId: string, onGranted: () => void, onFailed: () => void): void {
  watchAd({
    earned(watched) {
      adPayment(adId).send(onGranted, onFailed);
      if (watched) Core.gui.toast(textByKey('combat_card_ad_watch_success'));
    },
    failed: onFailed,
  });
}
