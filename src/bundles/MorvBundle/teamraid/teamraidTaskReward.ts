/*
 * Lays out the popup that lists the rewards, with rewardItem as the row prefab.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import rewardItem from '#bundles/MorvBundle/teamraid/teamraidTaskRewardItem';
import { TeamraidTaskRewardCmpt } from '#game/modes/raid/tasks/TeamraidTaskRewardCmpt';

/**
 * The height of 1640 matches the task popup's.
 */
export default panel(
  TeamraidTaskRewardCmpt,
  (ui) => listPopup(ui, { title: 'jlyl', close: 'doClose', h: 1640, list: 'list' }),
  () => ({ itemPrefab: rewardItem }),
);
