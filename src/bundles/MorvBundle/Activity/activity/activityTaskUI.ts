/*
 * Lays out the task board as a page of its own, with a banner, daily and weekly tabs, the task
 * pages and a single bottom tab. Both levels of tabs report to the same onTap and are told apart
 * by their data. The rows and reward boxes are handed over as prefabs for the component to create.
 */
import { panel } from '#bundles/kit/Layout';
import { tabBar } from '#bundles/kit/tabBar';
import activityItem from '#bundles/MorvBundle/Activity/activity/activityItem';
import sevenDaysTaskRewardItem from '#bundles/MorvBundle/Activity/sevenDays/sevenDaysTaskRewardItem';
import { banner, boardPage, taskPages } from '#bundles/screens/tasks/page';
import { ActivityTaskUICmpt } from '#game/activity/tasks/ActivityTaskUICmpt';

/**
 * The daily tab and the bottom tab both carry '5', so either leads to the same page, while '6' is
 * the weekly one. The data are strings, not numbers.
 */
export default panel(
  ActivityTaskUICmpt,
  (ui) =>
    boardPage(ui, {
      close: 'doClose',
      banners: [banner(ui, { scene: 5, title: 'task_board', time: { as: 'activityTime' } })],
      body: [
        tabBar(ui, {
          change: 'onTap',
          tabs: [
            { text: 'task_tab_daily', name: 'btn5_1', as: 'btn5_1', data: '5', badge: { node: 'red1_1' } },
            { text: 'task_tab_weekly', name: 'btn6', as: 'btn6', data: '6', badge: { node: 'red1_2' } },
          ],
        }),
        ...taskPages(ui),
      ],
      tabs: [
        {
          icon: 'tasks',
          text: 'welfare_tab_tasks',
          as: 'btn5',
          click: 'onTap',
          data: '5',
          checked: true,
          badge: { node: 'red1' },
        },
      ],
    }),
  () => ({ rowPrefab: activityItem, boxPrefab: sevenDaysTaskRewardItem }),
);
