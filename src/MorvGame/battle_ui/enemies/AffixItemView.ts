import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Sprite } from '#engine/widgets/Sprite';
import { BundleID } from '#main/core/assets/BundleID';
import { Core } from '#main/core/Core';
import { BtnUtil } from '#main/core/view/BtnUtil';
import { getSpriteByPath } from '#main/core/view/NodeUtil';
import { ViewUtil } from '#main/core/view/ViewUtil';

/** An affix that strengthens the monsters of an abyss run. */
export interface ShownAffix {
  readonly buffId: string | number;
  /** Returns the name and the description at the current grade. */
  getContent(): string;
}

/** Shows an affix on a node's children "Icon/Sprite" and "Flag". */
export function showAffixBadge(badge: Node, buffId: ShownAffix['buffId']): void {
  ViewUtil.setSprite(getSpriteByPath(badge, 'Icon/Sprite')!, BundleID.PropIcon, `abyss/buff/${buffId}_1`);
  ViewUtil.setSprite(getSpriteByPath(badge, 'Flag')!, 'ui', 'Sign/绿箭头');
}

export class AffixItemView extends Component {
  private _icon: Sprite;
  private _flag: Sprite;
  private _buff: ShownAffix | undefined;

  override onLoad(): void {
    this._icon = getSpriteByPath(this.node, 'Icon/Sprite')!;
    this._flag = getSpriteByPath(this.node, 'Flag')!;
    BtnUtil.btnClick(this.node, () => Core.message.dispatchEvent('AffixItemClicked', { buff: this._buff }));
  }

  setBuff(buff: ShownAffix): void {
    this._buff = buff;
    showAffixBadge(this.node, buff.buffId);
  }

  doDestroy(): void {
    this._buff = undefined;
    this._icon.frame = null;
    this._flag.frame = null;
  }
}
