import type { SpriteFrame } from '#engine/assets';
import { Component } from '#engine/Component';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { bonusesOf } from '#game/hero/circle/circleViews';

/** A card that describes one level of the circle. Its node covers the tab, so that a tap outside closes it. */
export class CircleLevelInfo extends Component {
  card: Node;
  title: Label;
  icon: Sprite;
  bonuses: Label[];

  /** The card is centred at `worldY`, or as near to it as fits. */
  show(title: string, level: number, icon: SpriteFrame | null, worldY: number): void {
    const { node, card } = this;
    node.active = true;
    this.title.string = title;
    this.icon.frame = icon;
    for (const [i, text] of bonusesOf(level).entries()) this.bonuses[i].string = text;
    const room = (node.height - card.height) / 2;
    card.y = Math.max(-room, Math.min(room, node.toLocal(0, worldY).y));
  }

  hide(): void {
    if (this.isValid) this.node.active = false;
  }
}
