/*
 * Frames one running monster for SpineIconCtrl. The controller adds this component to a pooled
 * node and hands itself over through setCtrl; start then asks it for the monster, which comes back
 * through setSpineNode.
 */
import { Component } from '#engine/Component';
import { Collider } from '#engine/contact/Collider';
import { Skeleton } from '#engine/motion/Skeleton';
import type { Node } from '#engine/Node';
import type { SpineIconCtrl } from '#game/battle/enemies/icon/SpineIconCtrl';
import { BtnUtil } from '#main/core/view/BtnUtil';

const FEET_Y = -65;
/** Larger monsters are shrunk to this size. */
const LARGEST_BODY = 118;

/** The frame of a monster icon. */
export class SpineIconView extends Component {
  private _ctrl: SpineIconCtrl | undefined;

  setCtrl(ctrl: SpineIconCtrl): void {
    this._ctrl = ctrl;
  }

  override onLoad(): void {
    this.node.setPosition(0, 0);
    BtnUtil.btnClick(this.node, () => this._ctrl?.selfBeClicked());
  }

  override start(): void {
    this._ctrl?.viewStart();
  }

  setSpineNode(monster: Node): void {
    monster.removeComponent(Collider);
    monster.setPosition(0, FEET_Y);
    // A body of 236 by 200 gets 118 / 236 = 0.5, while one of 100 by 90 would get 1.18 and is held
    // at 1.
    monster.setScale(Math.min(1, LARGEST_BODY / Math.max(monster.width, monster.height)));
    this.node.addChild(monster);
    monster.getChildByName('spine')?.getComponent(Skeleton)?.play('run', true);
  }

  doDestroy(): void {
    this._ctrl = undefined;
    this.node?.destroyAllChildren();
    this.destroy();
  }
}
