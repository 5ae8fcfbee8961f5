import { EGemAttrType, EquipType } from '#main/player/equipment/EquipConst';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';

/** Whether a gem passes the bag's filters, whatever its count. */
export function matchesGemFilter(
  { equipPos, gemAttr }: NewGemstoneModel,
  slot: number,
  family: number,
): boolean {
  if (slot !== EquipType.None && slot !== equipPos) return false;
  if (family === EGemAttrType.Other) return gemAttr < EGemAttrType.Ice || gemAttr > EGemAttrType.Skill;
  return family === EGemAttrType.None || family === gemAttr;
}

/** The order of the gem bag. */
export const gemOrder = (a: NewGemstoneModel, b: NewGemstoneModel): number =>
  b.quality - a.quality || a.equipPos - b.equipPos || Number(b.id) - Number(a.id);
