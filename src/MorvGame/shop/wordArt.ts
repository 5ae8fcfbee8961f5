import type { Sprite } from '#engine/widgets/Sprite';
import { lang } from '#main/lang/Language';
import type { TextKey } from '#main/lang/TextKey';
import { RES } from '#main/ui/RES';

/** Shows word art in the current language. */
export function showWord(sprite: Sprite, name: string): void {
  RES.loadImgUiAsync(`Text/${name}_${lang.currentLanguage}`, sprite);
}

export const showSoldOutStamp = (stamp: Sprite): void => showWord(stamp, '售罄');

export const showClaimedStamp = (stamp: Sprite): void => showWord(stamp, 'h_已领取');

/** For an offer that can't be had again: free things are claimed, not sold. */
export const showGoneStamp = (stamp: Sprite, isFree: boolean): void =>
  isFree ? showClaimedStamp(stamp) : showSoldOutStamp(stamp);

/** The same in words, for a tap on such an offer. */
export const goneText = (isFree: boolean): TextKey => (isFree ? 'Claimed' : 'sellout');
