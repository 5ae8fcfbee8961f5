import type { Node } from '#engine/Node';
import { equipIconPath } from '#game/equip/cells/equipRules';
import { SingleEquipView } from '#game/equip/page/SingleEquipView';
import type { PortraitRecord } from '#main/net/contracts/friend';
import { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { EQUIP_SLOTS } from '#main/player/equipment/EquipConst';
import { HEquipments } from '#main/player/equipment/HEquipments';
import { HGemstones } from '#main/player/gems/HGemstones';

/**
 * Draws what a player wears in their own chosen plan on six slot nodes. It reads the record and not the shared
 * "other" holders, which belong to the partner for as long as a raid room is open.
 */
export function showGear(
  nodes: readonly Node[],
  { equipment, gem, equipmentSelectPlan }: PortraitRecord,
): void {
  const gear = equipment && new HEquipments(equipment);
  const plan = Number(equipmentSelectPlan ?? gear?.planId);
  const gems = gem && new HGemstones(gem)._gemPlan.get(plan);
  for (const [index, slot] of EQUIP_SLOTS.entries()) {
    const worn = gear?.equipPlans.get(plan)?.get(slot);
    if (!worn) continue;
    const piece = new EquipBackpack().initData(worn, true);
    const icon = equipIconPath(piece);
    const view = nodes[index].getComponent(SingleEquipView) ?? nodes[index].addComponent(SingleEquipView);
    view.updateEquipIcon(icon, icon !== piece.icon);
    view.updateEquipQuality(piece.qualityIcon);
    view.updateEquipGrade(piece.grade);
    view.updateEquipLevel(gear?.equipments.get(slot)?.level.value ?? 0);
    view.sockets.showGems(gems?.get(slot));
  }
}
