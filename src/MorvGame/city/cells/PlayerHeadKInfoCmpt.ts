/*
 * Fills a card with the name, description and picture of one avatar frame, then places it below a
 * point handed over by the opener. An id without a row leaves both texts empty.
 */
import type { Point } from '#engine/Matrix';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import type { Sprite } from '#engine/widgets/Sprite';
import { headPicture } from '#game/city/cells/PlayerHeadCmpt';
import { placeOnScreen } from '#game/city/tips/placement';
import { playerHeadConfigs } from '#main/tables/initConfig';
import { RES } from '#main/ui/RES';
import { UICmpt } from '#main/ui/UICmpt';

/** Describes an avatar frame, on a card that hangs from the given point. */
export class PlayerHeadKInfoCmpt extends UICmpt {
  declare _params: [frameId: string | number, top: Point];
  card: Node;
  frame: Sprite;
  frameName: Label;
  desc: Label;

  override start(): void {
    const [id, { x, y }] = this._params;
    const row = playerHeadConfigs.GetConfig(id);
    this.frameName.string = row?.name ?? '';
    this.desc.string = row?.desc ?? '';
    RES.loadImgUiAsync(`HeadK/${headPicture(id)}`, this.frame);
    // The point marks the card's top: with y at 100 and a height of 300, the position passed is
    // -50.
    placeOnScreen(this.card, x, y - this.card.height / 2);
  }
}
