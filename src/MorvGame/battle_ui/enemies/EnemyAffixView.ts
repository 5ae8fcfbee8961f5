/*
 * Builds the affix strip from its prefab nodes and hands the parts to the controller. A tapped
 * item sends a message that comes back here and goes on to `ctrl.explain`, which opens the bubble.
 * Touches anywhere on the stage are watched too, in order to close it.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import type { Touch } from '#engine/Touch';
import { AffixDescView } from '#game/battle_ui/enemies/AffixDescView';
import { AffixItemView } from '#game/battle_ui/enemies/AffixItemView';
import { EnemyAffixCtrl } from '#game/battle_ui/enemies/EnemyAffixCtrl';
import { Core } from '#main/core/Core';
import { getNodeByPath } from '#main/core/view/NodeUtil';

export class EnemyAffixView extends Component {
  readonly ctrl = new EnemyAffixCtrl();
  private _affixDescView: AffixDescView;
  private _itemNodes: readonly Node[] = [];

  override onLoad(): void {
    const { node, ctrl } = this;
    ctrl.setView(this);
    this._itemNodes = getNodeByPath(node, 'Content')!.children;
    for (const item of this._itemNodes) ctrl.setAffixItemView(item.addComponent(AffixItemView));
    this._affixDescView = getNodeByPath(node, 'AffixDesc')!.addComponent(AffixDescView);
    this._affixDescView.hide();
    ctrl.setAffixDescView(this._affixDescView);
    // Comes after `setView`, because it switches off the node of the registered view.
    ctrl.viewOnLoad();
  }

  override start(): void {
    this.listen(Core.message, 'AffixItemClicked', (_event, { buff }) => this.ctrl.explain(buff));
    // The capture phase runs from the root down, so the touch is seen here before it reaches its
    // target.
    this.listen(stage.root.capturePhase, 'touch-start', this.onAnyTouch);
  }

  hide(): void {
    this.node.active = false;
    this.destroy();
  }

  private onAnyTouch({ target }: Touch): void {
    // A touch on an item leaves the bubble open, since its click replaces the text. Touching
    // anything else, even the bubble itself, closes it.
    if (!this._itemNodes.includes(target)) this._affixDescView.hide();
  }
}
