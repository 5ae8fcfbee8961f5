/*
 * Shows a card with an item's name in its quality colour and up to three blocks of text.
 * `showEquipTips` fills it and stores the position, which `start` uses to place the card.
 */
import type { Node } from '#engine/Node';
import { placeOnScreen } from '#game/city/tips/placement';
import { Core } from '#main/core/Core';
import { EEquipQualityColor } from '#main/player/items/quality';
import { MBaseView } from '#main/ui/MBaseView';
import { UIID } from '#main/ui/UIID';

/** The name and attributes of a piece of equipment that is being pressed. */
export class CommonEquipTips extends MBaseView {
  title: Node;
  des1: Node;
  des2: Node;
  des3: Node;
  private above = { x: 0, y: 0 };

  /** Call before the tip's first frame. */
  showEquipTips(
    title: string,
    quality: number,
    text1 = '',
    text2 = '',
    text3 = '',
    text4 = '',
    x = 0,
    y = 0,
  ): void {
    this.above = { x, y };
    this.setLabelStr(this.title, title);
    // An unknown quality gets the colour of quality 1.
    this.setLabelColor(this.title, EEquipQualityColor[quality] ?? EEquipQualityColor[1]);
    this.showLine(this.des1, text1);
    this.showLine(this.des2, text2);
    // Empty parts are dropped before joining, so a single text brings no blank line, and two empty
    // ones hide the block.
    this.showLine(this.des3, [text3, text4].filter(Boolean).join('\n'));
  }

  override start(): void {
    this.listen(this.node, 'touch-end', this.close);
    const card = this.getNode('bg')!;
    // Raised by a full card height: a `y` of 100 and a height of 200 give 300.
    placeOnScreen(card, this.above.x, this.above.y + card.height);
  }

  override close(): void {
    Core.gui.remove(UIID.CommonEquipTips);
  }

  private showLine(line: Node, text: string): void {
    line.active = !!text;
    this.setLabelStr(line, text);
  }
}
