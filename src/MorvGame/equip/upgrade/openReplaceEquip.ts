import type { Node } from '#engine/Node';
import { screen } from '#engine/screen';
import { openTip } from '#game/city/tips/openTip';
import { ReplaceEquipCtrl } from '#game/equip/upgrade/ReplaceEquipCtrl';
import { ReplaceEquipView } from '#game/equip/upgrade/ReplaceEquipView';
import { Core } from '#main/core/Core';
import type { EquipBackpack } from '#main/player/equipment/EquipBackpack';
import { UIID } from '#main/ui/UIID';

/** Compares a piece with the one worn in its slot. */
export function openReplaceEquip(piece: EquipBackpack, onAdded?: () => void): void {
  if (Core.gui.has(UIID.ReplaceEquip)) return;
  Core.gui.open(UIID.ReplaceEquip, null, {
    onAdded(node) {
      attach(node, piece);
      onAdded?.();
    },
  });
}

/** Shows the card of a piece that the player may not own, above the point that was touched. */
export function openEquipTip(piece: EquipBackpack, worldY: number): void {
  openTip(UIID.ReplaceEquip2, (node) => {
    const ctrl = attach(node, piece);
    ctrl.isShowNow = true;
    ctrl.notGet = true;
    ctrl.isShowNowY = worldY - screen.height / 1.8;
  });
}

function attach(node: Node, piece: EquipBackpack): ReplaceEquipCtrl {
  const ctrl = new ReplaceEquipCtrl();
  ctrl.setView(node.addComponent(ReplaceEquipView));
  ctrl.setModel(piece);
  return ctrl;
}
