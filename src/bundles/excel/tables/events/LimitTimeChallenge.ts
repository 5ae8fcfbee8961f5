/*
 * Turns a short list of tasks into challenge rows. The description is made from the same kind and
 * value as the condition, so text and target stay in step.
 */
import { type ColumnsOf, table } from '#bundles/excel/table';
import { type Goods, gives } from '#bundles/excel/things/goods';
import { taskText } from '#bundles/excel/world/tasks';

/**
 * Ids and order follow the position here, so a task inserted in the middle renumbers those after
 * it.
 */
const tasks: readonly (readonly [kind: number, value: number, reward: Goods])[] = [
  [2, 5, { coins: 5000 }],
  [4, 2000, { scrolls: 10 }],
  [6, 2, { drawings: 15 }],
  [717, 60, { diamonds: 50 }],
  [709, 5, { gemKeys: 2 }],
];

const limitTimeChallengeTable = table(
  'LimitTimeChallenge',
  tasks.map(([kind, value, reward], i) => ({
    _id: i + 1,
    type: 'LimitTimeChallenge1',
    order: i + 1,
    taskType: kind,
    taskDesc: taskText(kind, value),
    taskCondition: value,
    reward: gives(reward),
  })),
);

export default limitTimeChallengeTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LimitTimeChallenge: ColumnsOf<typeof limitTimeChallengeTable> & { skillid?: number };
  }
}
