import { darkmoonTemplate } from '#bundles/excel/offers/events';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { Item } from '#main/player/items/Item';

/** Task chains that pay masks. Claiming a task unlocks the next one. */
const chains: Readonly<Record<number, readonly number[]>> = {
  705: [5, 15, 30],
  717: [60, 180, 400],
  709: [5, 15, 30],
  6: [1, 3, 6],
  712: [3, 10, 20],
  10: [300, 1000, 3000],
};

const darkmoonTaskTable = table(
  'DarkmoonTask',
  Object.entries(chains).flatMap(([taskType, values]) =>
    values.map((value, i) => ({
      _id: 100 * Number(taskType) + i + 1,
      templateId: darkmoonTemplate,
      taskType: Number(taskType),
      list: i + 1,
      taskCondition: { value },
      Reward: Item.masks,
      count: i + 1,
    })),
  ),
);

export default darkmoonTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DarkmoonTask: ColumnsOf<typeof darkmoonTaskTable>;
  }
}
