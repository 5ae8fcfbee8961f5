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

/** The month card unlocks the highest game speed, through all of its last day. */
export function hasSpeedPrivilege(): boolean {
  return SPlayer.Inst.hGlobal.monthcard > GameTime.TodayZeroSec;
}

/** Offers the special card to a player who would need it to claim an ad's reward. */
export function offerSpecialCard(): void {
  openPanel(UIe.Prefab.monthCardPop1, SPECIAL_CARD_OFFER);
}
