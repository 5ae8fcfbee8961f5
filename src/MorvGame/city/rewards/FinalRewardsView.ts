import { TrackRewardView } from '#game/city/rewards/TrackRewardView';

/** The last tier of a reward track. */
export class FinalRewardsView extends TrackRewardView {
  protected readonly itemName = 'PropItem';
}
