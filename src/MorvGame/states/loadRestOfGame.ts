import { assets } from '#engine/assets';
import { lang } from '#main/lang/Language';

/**
 * Loads everything excluded from the initial load: bundles, texts and feature code. Safe to call repeatedly.
 */
export async function loadRestOfGame() {
  const [state] = await Promise.all([
    import('#game/states/StateGetUserInfoA'),
    import('#game/allFeatures'),
    assets.complete(),
  ]);
  lang.addLateTexts();
  return state;
}
