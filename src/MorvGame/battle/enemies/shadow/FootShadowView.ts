/*
 * Draws what FootShadowCtrl decides. Each update hands over to the controller, which sets the
 * node's opacity and position and calls fit when the enemy's drawn scale changes. The controller
 * also ends the shadow through doDestroy.
 */
import { Component } from '#engine/Component';
import type { Color } from '#engine/color';
import { Sprite } from '#engine/widgets/Sprite';
import { returnNode } from '#game/battle/effects/pooledNodes';
import { FootShadowCtrl } from '#game/battle/enemies/shadow/FootShadowCtrl';
import { BundleID } from '#main/core/assets/BundleID';

/** The shadow under an enemy, with a coloured ring under elites and bosses. */
export class FootShadowView extends Component {
  readonly ctrl = new FootShadowCtrl();
  private _prefabKey = '';

  setPrefabKey(path: string): void {
    this._prefabKey = path;
  }

  override onLoad(): void {
    this.ctrl.setView(this);
    // Stays invisible until the controller finds the enemy's view and can place the shadow.
    this.node.opacity = 0;
  }

  override update(): void {
    this.ctrl.doUpdate();
  }

  fit(scale: number, ringColor: Color | undefined): void {
    this.node.setScale(scale);
    const ring = this.node.getChildByName('Ring')!;
    ring.active = !!ringColor;
    if (ringColor) ring.getComponent(Sprite)!.color = ringColor;
  }

  doDestroy(): void {
    // Read before destroy, because the node outlives this component and goes back to the pool.
    const { node } = this;
    if (!this.isValid) return;
    this.destroy();
    returnNode(BundleID.MorvBundle, this._prefabKey, node);
  }
}
