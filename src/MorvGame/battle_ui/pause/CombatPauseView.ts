/*
 * Opens the pause screen and wires its buttons to the controller. `openPauseScreen` hands the raid
 * flag and the model over in a callback, and `onLoad` then builds the screen from both. Nothing is
 * refreshed later, so the screen shows the state at the time it was opened.
 */
import { Component } from '#engine/Component';
import type { CombatModel } from '#game/battle/CombatModel';
import { CombatPauseCtrl } from '#game/battle_ui/pause/CombatPauseCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';
import { lang } from '#main/lang/Language';
import { hasPassed } from '#main/player/progress/highestPassedLevel';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Pausing the battle is up to the caller. */
export function openPauseScreen(model: CombatModel | undefined, showTeamRaidTip = false): void {
  // The callback has to run before `onLoad`, which reads the flag and makes the controller read
  // the model.
  openScreen(UIID.CombatPauseDialog, CombatPauseView, (view) => {
    view.showTeamRaidTip = showTeamRaidTip;
    view.ctrl.setCombatModel(model);
  });
}

export class CombatPauseView extends Component {
  /**
   * Runs while the view is still being constructed, so the controller's constructor may do no more
   * than store the reference.
   */
  readonly ctrl = new CombatPauseCtrl(this);
  showTeamRaidTip = false;

  override onLoad(): void {
    const { node, ctrl } = this;
    const retreat = node.find('BtnQuit')!;
    // The first battle can't be abandoned.
    retreat.active = hasPassed(1);
    node.find('teamraidTip')!.active = this.showTeamRaidTip;
    // A raid goes on behind the screen.
    if (this.showTeamRaidTip) {
      ViewUtil.setLabelStr(node.find('title')!.getChildByName('Label')!, lang.format('hud_overview'));
    }
    BtnUtil.btnTween(retreat, () => ctrl.retreat());
    BtnUtil.btnTween(node.find('BtnContinue')!, () => ctrl.continue());
    BtnUtil.btnTween(node.find('BtnDamage')!, () => ctrl.injuryStatistics());
    ctrl.viewOnLoaded();
    TweenUtil.commonLayerPop(node);
  }
}
