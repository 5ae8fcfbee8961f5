import { type ColumnsOf, table } from '#bundles/excel/table';

const steps = [1, 3, 5, 7, 10, 13, 16, 20, 24, 28, 32, 36, 40, 45, 50];

/** The second reward of a tier. Only the first is on display. */
function extra(i: number): { id: string; count: number } {
  if (i % 2 === 0) return { id: 'wallup', count: 5 + i };
  return { id: i % 4 === 1 ? 'RuneChoice' : 'CoreChoice', count: 1 };
}

/** Rewards for levels reached against the day's boss; the last is the grand prize. */
const phatomrewardsTable = table(
  'phatomrewards',
  steps.map((bosslevel, i) => ({
    _id: String(i + 1),
    bosslevel,
    reward: [
      i % 3 === 2 ? { id: '10001', count: 20 + 10 * i } : { id: 'wallskillup', count: 2 + i },
      extra(i),
    ],
    itemBox_rewards: i === steps.length - 1 ? 'Gbox2' : '',
  })),
);

export default phatomrewardsTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    phatomrewards: ColumnsOf<typeof phatomrewardsTable>;
  }
}
