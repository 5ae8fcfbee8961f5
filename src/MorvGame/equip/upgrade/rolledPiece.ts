import type { ReplyOf } from '#main/net/contract';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';

export type Roll = ReplyOf<'equipment_beforehandCleaning'>['beforehandCleaning'];

/** Returns a display copy of the piece with the attributes of a roll. */
export function rolledPiece(
  { id }: EquipBackpack,
  { attributeRandom, specialAttribute }: Roll,
): EquipBackpack {
  return new EquipBackpack().initData(
    new HEquipmentSingleData({ id, attributes: attributeRandom, specialAttribute }),
  );
}
