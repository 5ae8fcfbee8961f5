import type { RolledLines } from '#main/net/contracts/equipment';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { HEquipmentSingleData } from '#main/player/equipment/HEquipmentSingleData';

export type Roll = RolledLines;

/** Returns a display copy of the piece as it will be if the player keeps the roll. */
export const rolledPiece = (
  { id }: EquipBackpack,
  { attributeRandom: attributes, specialAttribute }: Roll,
): EquipBackpack =>
  new EquipBackpack().initData(new HEquipmentSingleData({ id, attributes, specialAttribute }));
