/*
 * Builds an underlined text link and pins it to the lower right corner of a card. `create` returns
 * a node without a parent, so the caller can attach it later with `placeBottomRight`.
 */
import { Node } from '#engine/Node';
import { Flow } from '#engine/widgets/Flow';
import { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';

const WIDTH = 200;
const HEIGHT = 52;
const FROM_RIGHT = 32;
const FROM_BOTTOM = 20;
const LOOK: Partial<Label> = {
  fontSize: 38,
  lineHeight: 48,
  bold: true,
  underline: true,
  align: 'right',
  verticalAlign: 'center',
  overflow: 'shrink',
  color: '#ffdc40',
  outlineColor: '#301800',
  outlineWidth: 3,
};

/** The link from an item's popup to its sources. */
export class ItemSourceGotoBtn {
  static create(name: string, onTap: () => void): Node {
    const node = new Node(name);
    node.setSize(WIDTH, HEIGHT);
    node.setAnchor(1, 0);
    Object.assign(node.addComponent(Label), LOOK, { string: lang.format('item_goToSources') });
    node.on('touch-end', (touch) => {
      // Keeps the tap from also reaching the card around the link, where it could close the popup.
      touch.stop();
      onTap();
    });
    return node;
  }

  static placeBottomRight(button: Node, parent: Node): void {
    const flow = parent.getComponent(Flow);
    // The check keeps a button that is placed again from being listed twice.
    if (flow && !flow.floating.includes(button)) flow.floating = [...flow.floating, button];
    parent.addChild(button);
    button.setAnchor(1, 0);
    // With a centred anchor, a parent of 600 by 400 gives x = 300 - 32 = 268 and y = -200 + 20 =
    // -180.
    button.setPosition(
      parent.width * (1 - parent.anchorX) - FROM_RIGHT,
      -parent.height * parent.anchorY + FROM_BOTTOM,
    );
  }
}
