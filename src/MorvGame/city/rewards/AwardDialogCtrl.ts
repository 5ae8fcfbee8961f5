/*
 * Orders the rewards of a reply and hands them to the dialog once it has loaded. setData must come
 * before that, because an empty list closes the dialog at once.
 */
import type { AwardDialogUI } from '#game/city/rewards/AwardDialogUI';
import { type Reward, rewardsOf } from '#game/city/rewards/rewardCells';
import type { RewardReply } from '#main/player/RewardReply';

export class AwardDialogCtrl {
  private rewards: readonly Reward[] = [];

  constructor(private view: AwardDialogUI) {}

  /** Returns the rewards of a reply and its sub-replies in the order of this dialog. */
  static listOf(reply: RewardReply | null | undefined): Reward[] {
    const { items, frames, equipment, gems } = rewardsOf(reply);
    // Sub-replies contribute only their equipment and gems, and are read one level deep. They come
    // after all of the main reply's rewards.
    const nested = (reply?.res ?? []).map(({ equipmentList, gemList }) =>
      rewardsOf({ equipmentList, gemList }),
    );
    return [
      ...items,
      ...frames,
      ...equipment,
      ...gems,
      ...nested.flatMap((sub) => [...sub.equipment, ...sub.gems]),
    ];
  }

  setData(rewards: readonly Reward[]): void {
    this.rewards = rewards;
  }

  viewOnLoaded(): void {
    if (this.rewards.length) this.view.showRewards(this.rewards);
    else this.view.close();
  }

  // Nothing calls the members below

  setView(view: AwardDialogUI): void {
    this.view = view;
  }
}
