import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import type { NewGemstoneModel } from '#main/player/gems/NewGemstoneModel';
export function openAttributeHelp(
  _piece: EquipBackpack | undefined,
  _gem: NewGemstoneModel | undefined,
  _showType: number,
): void {}
