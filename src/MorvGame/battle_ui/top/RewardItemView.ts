/*
 * Shows one reward's icon and plays its flight to a target. `setItemData` loads the icon and hides
 * the item if there is no model or no frame. `flyEffect` then hands the frame to a second sprite,
 * which shrinks on its way while the icon's own place stays empty.
 */
import { Component } from '#engine/Component';
import type { Point } from '#engine/Matrix';
import { Tween, tween } from '#engine/motion/Tween';
import type { Sprite } from '#engine/widgets/Sprite';
import { type IItemCtrl, type IItemView, ItemCtrl } from '#game/city/cells/ItemCtrl';
import type { ItemModel } from '#game/city/cells/ItemModel';
import { getSpriteByPath } from '#main/core/view/NodeUtil';

/** One icon of the reward strip. */
export class RewardItemView extends Component implements IItemView {
  ctrl: IItemCtrl = new ItemCtrl();
  private icon: Sprite;
  private fly: Sprite;
  private model: ItemModel | undefined;

  override onLoad(): void {
    this.icon = getSpriteByPath(this.node, 'Icon')!;
    this.fly = getSpriteByPath(this.node, 'Fly')!;
    this.ctrl.setView(this);
  }

  setCtrl(ctrl: IItemCtrl): void {
    this.ctrl = ctrl;
  }

  setItemData(model: ItemModel | undefined): void {
    this.model = model;
    this.fly.node.active = false;
    this.icon.frame = null;
    this.node.active = !!model;
    model?.getItemIcon((error, frame) => {
      // The icon may arrive after the item was destroyed or given another model; a late frame
      // would then show the wrong reward.
      if (!this.isValid || this.model !== model) return;
      if (error) console.error(error);
      this.icon.frame = frame ?? null;
      this.node.active = !!frame;
    });
  }

  flyEffect(target: Point): void {
    const { icon, fly } = this;
    if (!this.node.active || !icon.frame) return;
    fly.frame = icon.frame;
    // An empty icon also makes a second `flyEffect` return early, until `setItemData` loads a new
    // frame.
    icon.frame = null;
    fly.node.active = true;
    fly.node.setPosition(icon.node.x, icon.node.y);
    fly.node.setScale(1);
    // An earlier flight still under way would compete for the position and hide the sprite when it
    // ends.
    Tween.stopAll(fly.node);
    tween(fly.node)
      .to(1, { ...this.node.toLocal(target.x, target.y), scaleX: 0.3, scaleY: 0.3 }, { easing: 'sineIn' })
      .call((node) => {
        node.active = false;
      })
      .start();
  }

  doDestroy(): void {
    this.destroy();
  }
}
