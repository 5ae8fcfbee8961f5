/*
 * Shows or hides one affix face from a single call. `setData` turns the whole node off when there
 * is no affix; otherwise it fills the name, description and badge that `onLoad` looked up, so
 * loading must come before the first affix.
 */
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { type ShownAffix, showAffixBadge } from '#game/battle_ui/enemies/AffixItemView';
import { getLabelByPath, getNodeByPath } from '#main/core/view/NodeUtil';

export interface AffixCardData extends ShownAffix {
  /** The name, followed by the grade. */
  readonly title: string;
  readonly desc: string;
}

/** The face of one affix of an abyss layer. */
export class AffixCardView extends Component {
  private _cardName: Label;
  private _cardDesc: Label;
  private badge: Node;

  override onLoad(): void {
    this._cardName = getLabelByPath(this.node, 'AffixName')!;
    this._cardDesc = getLabelByPath(this.node, 'AffixDesc')!;
    this.badge = getNodeByPath(this.node, 'Item01')!;
  }

  setData(affix: AffixCardData | undefined): void {
    // Visibility is settled first. Without an affix the old texts and badge stay on the hidden
    // node until the next affix overwrites them.
    this.node.active = !!affix;
    if (!affix) return;
    this._cardName.string = affix.title;
    this._cardDesc.string = affix.desc;
    showAffixBadge(this.badge, affix.buffId);
  }

  doDestroy(): void {
    this.destroy();
  }
}
