/*
 * Owns the strip's controller and registers three child nodes as reward items, in the order in
 * which the rewards fill them.
 */
import { Component } from '#engine/Component';
import { RewardItemView } from '#game/battle_ui/top/RewardItemView';
import { RewardListCtrl } from '#game/battle_ui/top/RewardListCtrl';
import { getNodeByPath } from '#main/core/view/NodeUtil';

export class RewardListView extends Component {
  readonly ctrl = new RewardListCtrl();

  override onLoad(): void {
    this.ctrl.setView(this);
    for (const name of ['Sprite01', 'Sprite02', 'Sprite03']) {
      this.ctrl.setRewardItem(getNodeByPath(this.node, name)!.addComponent(RewardItemView).ctrl);
    }
  }
}
