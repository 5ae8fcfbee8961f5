import { assets } from '#engine/assets';
import { lang } from '#main/lang/Language';

/** Fetches all that the first load left out: bundles, texts and the features' code. Calling it again costs nothing. */
export async function loadRestOfGame() {
  const [state] = await Promise.all([
    import('#game/states/StateGetUserInfoA'),
    import('#game/allFeatures'),
    assets.complete(),
  ]);
  lang.addLateTexts();
  return state;
}
