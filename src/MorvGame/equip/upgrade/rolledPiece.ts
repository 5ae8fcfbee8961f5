import type { RolledLines } from '#main/net/contracts/equipment';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';
import { SPlayer } from '#main/player/SPlayer';

export type Roll = RolledLines;

/** Returns a display copy of the piece as it will be if the player keeps the roll. A locked attribute stays. */
export function rolledPiece(
  { id, uid }: EquipBackpack,
  { attributeRandom, specialAttribute }: Roll,
): EquipBackpack {
  const present = SPlayer.Inst.hEquipments.equipmentList.get(uid)?.specialAttribute;
  return new EquipBackpack().initData(
    new HEquipmentSingleData({
      id,
      attributes: attributeRandom,
      specialAttribute: present?.isLock ? present : specialAttribute,
    }),
  );
}
