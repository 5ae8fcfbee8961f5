// The skeleton of the older template's reward screen.
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { Singleton } from '#main/core/Singleton';
import { BtnUtil } from '#main/core/view/BtnUtil';

export class RewardModel {}

/**
 * `popUp` is null until `onLoad` has looked it up by name. A layout without the backdrop is
 * accepted.
 */
export class RewardView extends Component {
  popUp: Node | null = null;

  override onLoad(): void {
    this.popUp = this.node.getChildByName('PopUp');
    const backdrop = this.node.getChildByName('SpriteSplash');
    // Swallows the taps behind the popup.
    if (backdrop) BtnUtil.btnClick(backdrop, null);
  }
}

/**
 * Holds the model and view that were set last. Both are undefined until their setters have run,
 * and setting one doesn't touch the other.
 */
export class RewardCtrl extends Singleton<RewardCtrl>() {
  model: RewardModel | undefined;
  view: RewardView | undefined;

  setModel(model: RewardModel): void {
    this.model = model;
  }

  setView(view: RewardView): void {
    this.view = view;
  }
}
