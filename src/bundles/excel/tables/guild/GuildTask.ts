/*
 * Makes seven guild tasks with growing targets. Rewards grow with the position, not the target:
 * the last task asks for 8 and gives 10 + 5 * 6 = 40 experience and 80 coins.
 */
import { type ColumnsOf, table, text } from '#bundles/excel/table';
import { gives } from '#bundles/excel/things/goods';

/** Guild tasks count the members' daily tasks. */
const counts = [1, 2, 3, 4, 5, 6, 8];

const guildTaskTable = table(
  'GuildTask',
  counts.map((taskValue, i) => ({
    _id: i + 1,
    taskDesc: text(
      `领取${taskValue}个每日任务的奖励`,
      taskValue === 1 ? 'Claim the reward of 1 daily task' : `Claim the rewards of ${taskValue} daily tasks`,
    ),
    taskValue,
    rewards: gives({ guildExp: 10 + 5 * i, guildActivity: 20, guildCoins: 20 + 10 * i }),
  })),
);

export default guildTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    GuildTask: ColumnsOf<typeof guildTaskTable>;
  }
}
