import type { Node } from '#engine/Node';
import { Sprite } from '#engine/widgets/Sprite';
import { isSocketOpen } from '#game/equip/gems/inlayTests';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { GEM_SOCKETS, TITLE_SOCKET } from '#main/player/equipment/EquipConst';
import { RES } from '#main/ui/RES';

/** The small sockets "stone_1" to "stone_5" beside a piece. */
export class SocketRow {
  constructor(readonly node: Node) {}

  /** Shows the gems of the piece's slot. `other` reads the plan of the player being viewed. */
  show(piece: EquipBackpack, other = false): void {
    this.showGems(piece.getInlayScheme(other));
    this.showGate(piece.equipPos);
  }

  showGems(gems: ReadonlyMap<number, { uid?: string; quality?: number }> | null | undefined): void {
    this.node.active = true;
    for (const socket of GEM_SOCKETS) {
      const gem = gems?.get(socket);
      this.setGem(socket, gem?.uid ? gem.quality : undefined);
    }
  }

  /** An empty last socket is locked until the player's title opens it. */
  showGate(slot: number): void {
    const isFilled = this.part(TITLE_SOCKET, 'stone').active;
    this.part(TITLE_SOCKET, 'lock').active = !isFilled && !isSocketOpen(slot, TITLE_SOCKET);
  }

  private setGem(socket: number, quality: number | undefined): void {
    const stone = this.part(socket, 'stone');
    stone.active = quality !== undefined;
    if (stone.active) RES.loadImgAsyncIcon(`equipmentDiamond/diamond${quality}`, stone.getComponent(Sprite));
  }

  private part(socket: number, name: string): Node {
    return this.node.getChildByPath(`stone_${socket}/${name}`)!;
  }
}
