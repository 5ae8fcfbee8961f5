import type { PlayerAddress } from '#main/net/contracts/friend';
import { IDS_A_SERVER } from '#main/net/contracts/global';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

/** Opens a player's panel. */
export function openPlayer(player: PlayerAddress): void {
  openPanel(UIe.Prefab.playerOtherInfo, player);
}

/** Returns the server of a player, for lists that only know their id. */
export function serverOfId(id: number | string): number {
  return Math.floor(Number(id) / IDS_A_SERVER);
}
