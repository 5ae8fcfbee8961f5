/*
 * Generates three-step task chains for each Darkmoon template by merging the shared chains with
 * those at the same position in ownOfFair. An edition with its own set has 6 chains of 3 tasks,
 * paying 36 masks in all.
 */
import { darkmoonTemplates } from '#bundles/excel/offers/events';
import { type ColumnsOf, table } from '#bundles/excel/table';
import { Item } from '#main/player/items/Item';

type Chains = Readonly<Record<number, readonly number[]>>;

/** Task chains that pay masks: the targets, by kind of task. Claiming a task unlocks the next one. */
const everyFair: Chains = { 705: [5, 15, 30], 717: [60, 180, 400], 10: [300, 1000, 3000] };

const ownOfFair: readonly Chains[] = [
  { 709: [5, 15, 30], 6: [1, 3, 6], 712: [3, 10, 20] },
  { 15: [1, 3, 6], 710: [3, 10, 20], 7: [5, 15, 30] },
  { 14: [1, 3, 6], 8: [3, 10, 20], 2: [5, 15, 30] },
  { 9: [3, 8, 15], 3: [3, 10, 20], 716: [3, 10, 20] },
];

/**
 * Edition 1, kind 15, second step gives 100000 + 1500 + 2 = 101502. Kinds must stay below 1000 and
 * chains below 100 steps, or ids would collide.
 */
const darkmoonTaskTable = table(
  'DarkmoonTask',
  darkmoonTemplates.flatMap((templateId, edition) =>
    Object.entries({ ...everyFair, ...ownOfFair[edition] }).flatMap(([taskType, values]) =>
      values.map((value, i) => ({
        _id: 100_000 * edition + 100 * Number(taskType) + i + 1,
        templateId,
        taskType: Number(taskType),
        list: i + 1,
        taskCondition: { value },
        Reward: Item.masks,
        count: i + 1,
      })),
    ),
  ),
);

export default darkmoonTaskTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    DarkmoonTask: ColumnsOf<typeof darkmoonTaskTable>;
  }
}
