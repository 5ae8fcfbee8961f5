import { AdClaim } from '#game/battle/AdClaim';
import { watchAd } from '#game/battle/shopLink';
import { Core } from '#main/core/Core';
import { textByKey } from '#main/lang/textByKey';

const claims = new Map<string, AdClaim>();

function claimOf(adId: string): AdClaim {
  const claim = claims.get(adId) ?? new AdClaim(adId);
  claims.set(adId, claim);
  return claim;
}

/** Plays a video where one is due, then has the server count it. Failures are shown as toasts. */
export function payWithAd(adId: string, onGranted: () => void, onFailed: () => void): void {
  watchAd({
    earned(watched) {
      claimOf(adId).send(onGranted, onFailed);
      if (watched) Core.gui.toast(textByKey('combat_card_ad_watch_success'));
    },
    failed: onFailed,
  });
}
