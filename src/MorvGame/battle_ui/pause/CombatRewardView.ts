/*
 * Opens the reward overview and connects it to its controller. The opener's callback sets the raid
 * flag and the model, which `onLoad` needs to show the tip and fill the lists. The controller in
 * turn asks the view for the node that takes the monster icons.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';
import { CombatRewardCtrl } from '#game/battle_ui/pause/CombatRewardCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Pausing the battle is up to the caller. */
export function openRewardScreen(model: CombatModel | undefined, showTeamRaidTip = false): void {
  openScreen(UIID.CombatRewardDialog, CombatRewardView, (view) => {
    view.showTeamRaidTip = showTeamRaidTip;
    view.ctrl.setCombatModel(model);
  });
}

export class CombatRewardView extends Component {
  readonly ctrl = new CombatRewardCtrl(this);
  showTeamRaidTip = false;

  override onLoad(): void {
    const { node, ctrl } = this;
    // The button, the cross and the backdrop all end in `continue`, so no way of closing leaves
    // out the `GameResume` message.
    const resume = () => ctrl.continue();
    node.find('teamraidTip')!.active = this.showTeamRaidTip;
    BtnUtil.btnTween(node.find('BtnContinue')!, resume);
    BtnUtil.btnTween(node.find('closeBtn')!, resume);
    BtnUtil.btnClick(node.find('MaskBg')!, resume);
    ctrl.viewOnLoaded();
    TweenUtil.commonLayerPop(node);
  }

  getMonsterContent(): Node {
    return this.node.find('MonsterLayout')!;
  }
}
