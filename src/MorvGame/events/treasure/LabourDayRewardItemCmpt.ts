import { Tween, tween } from '#engine/motion/Tween';
import type { Node } from '#engine/Node';
import type { ItemCmpt } from '#game/city/cells/ItemCmpt';
import type { ConfigRow } from '#main/tables/store/ConfigRow';
import { UICmpt } from '#main/ui/UICmpt';

export const FADE_SECONDS = 0.1;

/** A prize on the treasure's board. */
export class LabourDayRewardItemCmpt extends UICmpt {
  item: ItemCmpt;
  /** The light that runs round the board. */
  fg: Node;

  data: ConfigRow<'LuckyTreasureLottery'> | undefined;

  override start(): void {
    this.fg.opacity = 0;
    if (this.data?.reward) this.item.showReward(this.data.reward, this.data.count);
  }

  showfg(): void {
    this.fade(255);
  }

  hidefg(): void {
    this.fade(0);
  }

  private fade(opacity: number): void {
    // It comes on quickly and lingers, or it would hardly be seen at full strength.
    const easing = opacity ? 'sineOut' : 'sineIn';
    Tween.stopAll(this.fg);
    tween(this.fg).to(FADE_SECONDS, { opacity }, { easing }).start();
  }
}
