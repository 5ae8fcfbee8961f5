import type { PlayerAddress } from '#main/net/contracts/friend';
import { openPanel } from '#main/ui/openPanel';
import { UIe } from '#main/ui/RES';

const IDS_A_SERVER = 1_000_000_000;

/** Opens another player's panel. */
export function openPlayer(player: PlayerAddress): void {
  openPanel(UIe.Prefab.playerOtherInfo, player);
}

/** Returns the server of a player, for lists that only know their id. */
export function serverOfId(id: number | string): number {
  return Math.floor(Number(id) / IDS_A_SERVER);
}
