/*
 * Displays the contents of a star box, as directed by its controller. openRewardShow stores the
 * star and level in the controller, and start then lets it fill the bubble.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { RewardShowCtrl } from '#game/city/levels/RewardShowCtrl';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { UIID } from '#main/ui/UIID';

/** More cells than this shrink to fit the bubble. */
const FULL_SIZE_CELLS = 3;

/** The bubble with the contents of a star box. */
export class RewardShowView extends Component {
  root: Node;
  bubble: Node;
  itemContainer: Node;

  readonly ctrl = new RewardShowCtrl(this);

  override start(): void {
    this.ctrl.updateReward();
    // A level without a row makes updateReward close the bubble, which then needs no pop.
    if (this.isValid) TweenUtil.commonLayerPop(this.root);
  }

  setPosition(x: number, y: number): void {
    this.root.setPosition(x, y);
  }

  flip(): void {
    this.bubble.scaleX = -1;
  }

  addCell(cell: Node): void {
    // A cell may arrive after the bubble has gone, and would otherwise be left without an owner.
    if (!this.isValid) {
      cell.destroy();
      return;
    }
    this.itemContainer.addChild(cell);
    // Three cells keep scale 1, four get 0.75 and six get 0.5.
    this.itemContainer.setScale(Math.min(1, FULL_SIZE_CELLS / this.itemContainer.children.length));
  }

  onTapOutside(): void {
    this.ctrl.closeSelf();
  }
}

export function openRewardShow(star: number, level: number): void {
  Core.gui.open(UIID.StarRewardShow, null, {
    onAdded: (node) => node.getComponent(RewardShowView)!.ctrl.setData(star, level),
  });
}
