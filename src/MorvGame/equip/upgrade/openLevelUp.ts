import { EquipLevelUpView } from '#game/equip/upgrade/EquipLevelUpView';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { UIID } from '#main/ui/UIID';

/** Shows the slots that rose. The maps hold slot levels by the uid of the piece worn. */
export function openLevelUp(
  before: ReadonlyMap<string, number>,
  after: ReadonlyMap<string, number>,
  oldAttack: number,
): void {
  Core.gui.open(UIID.EquipUpgrade, null, {
    onAdded(node) {
      const { ctrl } = node.addComponent(EquipLevelUpView);
      ctrl.setData(before, after);
      ctrl.setAttack(oldAttack);
      TweenUtil.commonLayerPop(node);
    },
  });
}
