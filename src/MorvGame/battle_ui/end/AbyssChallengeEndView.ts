/*
 * Connects the nodes of the abyss result screen to its controller: taps go to the controller, and
 * the controller calls back to fill in the record form and the depth labels. onLoad adds the award
 * list before it calls viewOnLoaded, which needs it.
 */
import { Component } from '#engine/Component';
import { AbyssChallengeEndCtrl } from '#game/battle_ui/end/AbyssChallengeEndCtrl';
import { AwardListView } from '#game/battle_ui/end/AwardListView';
import { showResultForm } from '#game/battle_ui/end/resultForms';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getLabelByPath, getNodeByPath } from '#main/core/view/NodeUtil';

export class AbyssChallengeEndView extends Component {
  readonly ctrl = new AbyssChallengeEndCtrl(this);

  override onLoad(): void {
    const { node, ctrl } = this;
    BtnUtil.btnTween(getNodeByPath(node, 'BtnDamage')!, () => ctrl.showStatistics());
    BtnUtil.btnTween(getNodeByPath(node, 'BtnSure')!, () => ctrl.btnOK());
    ctrl.setAwardListCtrl(getNodeByPath(node, 'PropsLayout')!.addComponent(AwardListView).ctrl);
    ctrl.viewOnLoaded();
  }

  showNewRecord(isRecord: boolean): void {
    // The same switch that the battle end screen uses for victory and defeat; here a new record
    // takes the place of a victory.
    showResultForm(this.node, isRecord);
  }

  showDepths(cleared: number, reached: number, record: number): void {
    // The keys are the names of the label nodes under Depths.
    for (const [name, floors] of Object.entries({ Cleared: cleared, Reached: reached, Record: record })) {
      getLabelByPath(this.node, `Depths/${name}`)!.string = String(floors);
    }
  }
}
