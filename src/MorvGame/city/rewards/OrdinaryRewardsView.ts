import { TrackRewardView } from '#game/city/rewards/TrackRewardView';
import { textByKey } from '#main/lang/textByKey';
import type { MPhantomRewards } from '#main/tables/phantom/MPhantomRewards';

/** A tier of a reward track, labelled with the boss level that earns it. */
export class OrdinaryRewardsView extends TrackRewardView {
  protected readonly itemName = 'PropItem01';

  override setData(row: MPhantomRewards, enableTip = true): void {
    super.setData(row, enableTip);
    this.setLabelStr(this.node.find('Label'), textByKey('phantom_level_reward_note', row.bossLevel));
  }
}
