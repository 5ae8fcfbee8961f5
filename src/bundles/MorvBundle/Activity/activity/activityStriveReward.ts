/*
 * Shows the ranking rewards in a tall popup, with a hall of fame above a scrolling list. The list
 * starts empty, and ActivityStriveRewardCmpt gets the row to fill it with as rowPrefab.
 */
import { panel } from '#bundles/kit/Layout';
import { listPopup } from '#bundles/kit/listPopup';
import activityStriveRewardItem from '#bundles/MorvBundle/Activity/activity/activityStriveRewardItem';
import { hallOfFame } from '#bundles/screens/social/scenes';
import { ActivityStriveRewardCmpt } from '#game/events/limit/ActivityStriveRewardCmpt';

export default panel(
  ActivityStriveRewardCmpt,
  (ui) =>
    listPopup(ui, {
      title: 'ranking_jiangli',
      close: 'doClose',
      w: 1010,
      h: 1640,
      header: hallOfFame(ui),
      list: 'list1',
      gap: 12,
    }),
  () => ({ rowPrefab: activityStriveRewardItem }),
);
