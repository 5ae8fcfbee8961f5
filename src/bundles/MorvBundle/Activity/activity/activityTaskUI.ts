import { panel } from '#bundles/kit/Layout';
import activityItem from '#bundles/MorvBundle/Activity/activity/activityItem';
import sevenDaysTaskRewardItem from '#bundles/MorvBundle/Activity/sevenDays/sevenDaysTaskRewardItem';
import { banner, boardPage, taskPages } from '#bundles/screens/tasks/page';
import { ActivityTaskUICmpt } from '#game/activity/tasks/ActivityTaskUICmpt';

export default panel(
  ActivityTaskUICmpt,
  (ui) =>
    boardPage(ui, {
      close: 'doClose',
      banners: [
        banner(ui, {
          scene: 5,
          title: 'task_board',
          pitch: 'task_board_pitch',
          time: { as: 'activityTime' },
        }),
      ],
      body: taskPages(
        ui,
        ui.button('task_claim_all', { node: 'claimAll', tap: 'onTapOneKey', tone: 'green', w: 400, h: 96 }),
      ),
      tabs: [
        {
          icon: 'daily',
          text: 'task_daily',
          as: 'btn5_1',
          tap: 'onTap',
          data: '5',
          checked: true,
          badge: { node: 'red1_1' },
        },
        {
          icon: 'weekly',
          text: 'task_weekly',
          as: 'btn6',
          tap: 'onTap',
          data: '6',
          badge: { node: 'red1_2' },
        },
      ],
    }),
  () => ({ rowPrefab: activityItem, boxPrefab: sevenDaysTaskRewardItem }),
);
