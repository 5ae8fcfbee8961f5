/*
 * Shows a short text on a card that is sized to fit it. `showItemTips` only remembers the
 * position, because the card's height is settled in `start`, which then places it. The end of a
 * touch on the tip's node removes it.
 */
import type { SpriteFrame } from '#engine/assets';
import type { Node } from '#engine/Node';
import { placeOnScreen } from '#game/city/tips/placement';
import { Core } from '#main/core/Core';
import { EEquipQualityColor } from '#main/player/items/quality';
import { MBaseView } from '#main/ui/MBaseView';
import { UIID } from '#main/ui/UIID';

const WIDTH = 550;
const PADDING = 105;

/** A few words about an icon that is being pressed. */
export class CommonItemTips extends MBaseView {
  des: Node;
  /** An alternative background. */
  bgs: SpriteFrame;
  private above = { x: 0, y: 0 };

  /** Call before the tip's first frame. */
  showItemTips(text: string, x: number, y: number, quality = 0, background: number | boolean = 0): void {
    this.above = { x, y };
    this.setLabelStr(this.des, text);
    if (quality) this.setLabelColor(this.des, EEquipQualityColor[quality]);
    if (background) this.setSprite(this.getNode('bg'), this.bgs);
  }

  override start(): void {
    this.listen(this.node, 'touch-end', this.close);
    const card = this.getNode('bg')!;
    card.setSize(WIDTH, this.des.height + PADDING);
    // The height is added to y: a text 95 high makes a card of 200, so a y of 10 becomes 210.
    placeOnScreen(card, this.above.x, this.above.y + card.height);
  }

  override close(): void {
    Core.gui.remove(UIID.CommonItemTips);
  }
}
