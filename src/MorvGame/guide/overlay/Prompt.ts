import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import { Label } from '#engine/widgets/Label';
import { OverlayPart } from '#game/guide/overlay/OverlayPart';
import { BtnUtil } from '#main/core/view/BtnUtil';

/** Room kept free around a hole, for the hand, and above the panel, for the messenger. */
const HAND_ROOM = 210;
const MESSENGER_ROOM = 220;

/** A speech panel of the guide. */
export class Prompt {
  private readonly part: OverlayPart;
  private place: Point | undefined;

  constructor(
    path: string,
    private readonly panelName: string,
    parent: Node,
    onTap: () => void,
  ) {
    this.part = new OverlayPart(path, parent, (node) => {
      for (const name of ['Curtain', panelName]) BtnUtil.btnClick(node.getChildByName(name)!, onTap);
    });
  }

  /** Without a place, the panel stays where its layout has it. */
  show(text: string, place: Point | undefined, options: { hasCurtain: boolean; hasArrow: boolean }): void {
    this.place = place;
    this.part.show((node) => {
      const panel = node.getChildByName(this.panelName)!;
      node.getChildByName('Curtain')!.active = options.hasCurtain;
      panel.getChildByName('下一步')!.active = options.hasArrow;
      panel.getComponentInChildren(Label)!.string = text;
      if (place) panel.setPosition(place.x, place.y);
    });
  }

  hide(): void {
    this.part.hide();
  }

  /** Moves the panel above or below the hole if it would lie on it. */
  avoid(hole: Node): void {
    const panel = this.part.shown?.getChildByName(this.panelName);
    if (!panel || !this.place) return;
    const reach = (hole.height + panel.height) / 2;
    const below = hole.y - reach - MESSENGER_ROOM;
    const above = hole.y + reach + HAND_ROOM;
    const isInTheWay = this.place.y > below && this.place.y < above;
    panel.y = isInTheWay ? (hole.y > 0 ? below : above) : this.place.y;
  }
}
