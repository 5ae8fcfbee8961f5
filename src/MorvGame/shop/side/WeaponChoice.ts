import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { RichText } from '#engine/widgets/RichText';
import { EShowEquipType } from '#game/equip/cells/EquipItemCtrl';
import { type GiftEntry, pieceOf } from '#game/recharge/gifts/giftCells';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** The description lines of a gift piece's two attributes. */
export const attributesOf = (piece: EquipBackpack): string =>
  [2, 3].flatMap((line) => piece.getDesc(line) ?? []).join('\n');

/** One weapon of the weapon offer, with the attributes that tell it from the others. */
export class WeaponChoice extends UICmpt {
  declare _params: GiftEntry;
  cell: Node;
  weaponName: Label;
  attributes: RichText;
  /** Shows while the weapon is chosen. */
  mark: Node;

  override start(): void {
    const piece = pieceOf(this._params);
    RES.getEquipPrefab(piece, this.cell, -1, EShowEquipType.GiftSelect, this.onTap, this);
    this.weaponName.string = piece.name;
    this.attributes.string = attributesOf(piece);
  }

  onTap(): void {
    this.fun?.call(this.target, this._params);
  }
}
