import { GameTime } from '#main/core/time/GameTime';
import { SPlayer } from '#main/player/SPlayer';

export function monthlyCardIsValid(): boolean {
  return GameTime.Now <= SPlayer.Inst.hGlobal.monthcard;
}

/** The special card also removes the ads. */
export function monthlyCardSpecialIsValid(): boolean {
  return GameTime.Now <= SPlayer.Inst.hGlobal.monthcard_special;
}
