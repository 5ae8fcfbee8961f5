import { EquipLevelUpView } from '#game/equip/upgrade/EquipLevelUpView';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Shows the slots that rose. The maps hold slot levels by the uid of the piece worn. */
export function openLevelUp(
  before: ReadonlyMap<string, number>,
  after: ReadonlyMap<string, number>,
  oldAttack: number,
): void {
  openScreen(UIID.EquipUpgrade, EquipLevelUpView, ({ ctrl, node }) => {
    ctrl.setData(before, after);
    ctrl.setAttack(oldAttack);
    TweenUtil.commonLayerPop(node);
  });
}
