import type { PlayerAddress } from '#main/net/contracts/friend';
import { LayerType } from '#main/ui/layers/LayerType';
import { UIe } from '#main/ui/RES';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const IDS_A_SERVER = 1_000_000_000;

/** Opens another player's panel. */
export function openPlayer(player: PlayerAddress): void {
  UIMgrCmpt.Instance.OpenPrefabByType(UIe.Prefab.playerOtherInfo, player, LayerType.PopUp);
}

/** Returns the server of a player, for lists that only know their id. */
export function serverOfId(id: number | string): number {
  return Math.floor(Number(id) / IDS_A_SERVER);
}
