/*
 * Fills and places the bubble for one star box. updateReward works from the star and level that
 * setData stored, so setData has to run first; the view calls updateReward when it starts.
 */
import { rewardOf } from '#game/city/items/boxContents';
import type { RewardShowView } from '#game/city/levels/RewardShowView';
import { Core } from '#main/core/Core';
import { ExcelMLevelBox } from '#main/tables/campaign/ExcelMLevelBox';
import { UIID } from '#main/ui/UIID';

/** The distance between two boxes of a level. */
export const BOX_PITCH = 260;
const BUBBLE_Y = -140;

/** Shows what a star box holds, in a bubble over the box. */
export class RewardShowCtrl {
  private _star = 1;
  private _level = 0;

  constructor(private readonly _view: RewardShowView) {}

  setData(star: number, level: number): void {
    this._star = star;
    this._level = level;
  }

  updateReward(): void {
    const row = ExcelMLevelBox.Inst.getDataById(this._level);
    if (!row) {
      this.closeSelf();
      return;
    }
    if (this._star === 1) this._view.flip();
    // Star 2 lands at x 0, star 1 at -260 and star 3 at 260.
    this._view.setPosition((this._star - 2) * BOX_PITCH, BUBBLE_Y);
    // Stars count from 1 to 3; any other value picks undefined and the loop throws.
    for (const { id, num, rtype } of [row.box1, row.box2, row.box3][this._star - 1]) {
      rewardOf({ id, count: num, rtype }).createCell((cell) => this._view.addCell(cell));
    }
  }

  closeSelf(): void {
    Core.gui.remove(UIID.StarRewardShow);
  }
}
