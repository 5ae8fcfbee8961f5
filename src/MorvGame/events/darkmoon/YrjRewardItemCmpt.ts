import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

export type CardRow = ConfigRow<'DarkmoonReward'>;

const QUARTER_TURN_SECONDS = 0.3;

/** A card on the Faire's table. A side that turns about its vertical axis narrows to a line. */
export class YrjRewardItemCmpt extends UICmpt {
  /** The card's face with its cell, and its back. */
  item: Node;
  cell: ItemCmpt;
  fg: Node;
  /** Plays whenever it is shown. */
  sparks: Node;

  data: CardRow | undefined;

  private isFaceUp: boolean | undefined;

  /** Shows the side that the record says. A card that is on its way there keeps turning. */
  show(): void {
    if (!this.data) return;
    this.cell.isShowP_e = false;
    this.cell.showReward(this.data.reward, this.data.count);
    const isTurned = YrjActivityMgr.Instance.isTurned(this.data._id);
    if (isTurned !== this.isFaceUp) this.lay(isTurned);
  }

  /** Turns the card face up. */
  doShow(done?: () => void): void {
    this.lay(false);
    this.isFaceUp = true;
    const { item, fg } = this;
    const showFace = () => {
      fg.active = false;
      item.active = this.sparks.active = true;
      item.scaleX = 0;
      tween(item)
        .to(QUARTER_TURN_SECONDS, { scaleX: 1 }, { easing: 'sineOut' })
        .call(() => done?.())
        .start();
    };
    tween(fg).to(QUARTER_TURN_SECONDS, { scaleX: 0 }, { easing: 'sineIn' }).call(showFace).start();
  }

  /** Turns the card face down for a new pool. */
  clear(row: CardRow): void {
    this.data = row;
    this.lay(false);
    this.fg.scaleX = 0;
    tween(this.fg).delay(0.1).to(QUARTER_TURN_SECONDS, { scaleX: 1 }, { easing: 'sineOut' }).start();
  }

  private lay(isFaceUp: boolean): void {
    this.isFaceUp = isFaceUp;
    for (const side of [this.item, this.fg]) {
      Tween.stopAll(side);
      side.scaleX = 1;
    }
    this.item.active = isFaceUp;
    this.fg.active = !isFaceUp;
    this.sparks.active = false;
  }
}
