import type { Node } from '#engine/Node';
import type { CombatModel } from '#game/battle/CombatModel';
import type { AwardListView } from '#game/battle_ui/end/AwardListView';
import { NO_MODEL } from '#game/battle_ui/pause/earnedRewards';
import type { PropItemCtrl } from '#game/city/cells/PropItemCtrl';
import { reveal } from '#game/city/rewards/reveal';
import { rewardsOf } from '#game/city/rewards/rewardCells';
import type { RewardFields } from '#main/player/records';

/** Seconds before the first cell appears, and between one cell's animation and the next. */
const FIRST_CELL = 0.5;
const STAGGER = 0.08;

/** The rewards that a settlement granted. */
export class AwardListCtrl {
  /** The items, whose counts grow when the rewards are doubled. */
  private readonly _rewards: PropItemCtrl[] = [];

  constructor(private readonly _view: AwardListView) {}

  showAwardList(model: CombatModel | undefined): void {
    if (!model) {
      console.log(NO_MODEL);
      return;
    }
    const { items, gems, frames, equipment } = rewardsOf(model.getCombatRewards(), (cell) =>
      this._rewards.push(cell),
    );
    const rewards = [...items, ...gems, ...frames, ...equipment];
    for (const reward of rewards) reward.createCell((cell) => this.place(cell, reward.quality));
    this._view.node.getChildByName('NoRewards')!.active = rewards.length === 0;
  }

  /** Without the reply, which may have been lost, everything shows as doubled. */
  updateAwardByDouble(reply?: RewardFields): void {
    const doubled = reply && new Set(Object.keys({ ...reply.gemList, ...reply.items }));
    this._rewards.forEach((cell, i) => {
      if (doubled?.has(cell.getData().id) ?? true) cell.effectByDouble(STAGGER * i);
    });
  }

  /** The cells appear one after another. */
  private place(cell: Node, quality: number): void {
    if (!this._view.isValid) {
      cell.destroy();
      return;
    }
    const content = this._view.getScrollViewContent();
    reveal(cell, FIRST_CELL + STAGGER * content.children.length, quality);
    content.addChild(cell);
  }
}
