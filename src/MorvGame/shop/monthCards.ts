import { GameTime } from '#main/core/time/GameTime';
import { SPlayer } from '#main/player/SPlayer';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const SPECIAL_CARD_OFFER = 2;

export function monthlyCardIsValid(): boolean {
  return GameTime.Now <= SPlayer.Inst.hGlobal.monthcard;
}

/** The special card also removes the ads. */
export function monthlyCardSpecialIsValid(): boolean {
  return GameTime.Now <= SPlayer.Inst.hGlobal.monthcard_special;
}

export function offerMonthCard(): void {
  UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.monthCardPop1, SPECIAL_CARD_OFFER, LayerType.PopUp);
}
