import { GameTime } from '#main/core/time/GameTime';
import { SPlayer } from '#main/player/SPlayer';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

const SPECIAL_CARD_OFFER = 2;

export function monthlyCardIsValid(): boolean {
  return GameTime.Now <= SPlayer.Inst.hGlobal.monthcard;
}

/** The special card also removes the ads. */
export function monthlyCardSpecialIsValid(): boolean {
  return GameTime.Now <= SPlayer.Inst.hGlobal.monthcard_special;
}

export function offerMonthCard(): void {
  openPanel(UIe.Prefab.monthCardPop1, SPECIAL_CARD_OFFER);
}
