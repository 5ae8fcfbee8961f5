import { lastLevel, round2 } from '#bundles/excel/balance';
import { type ColumnsOf, curve, type Text, table } from '#bundles/excel/table';

/** The first campaign levels are short, and each of them has to bring a level and its new skill. */
const firstSteps = [0, 50, 80, 100];

/** Experience needed to reach a level: about one new campaign level each. */
const expOf = (level: number): number =>
  firstSteps[level - 1] ?? round2((70 + 28 * (level - 2) ** 1.25) * 1.03 ** Math.max(0, level - 21));

const sums: number[] = [];

const playerLevelTable = table(
  'PlayerLevel',
  curve(1, lastLevel + 30, (level) => {
    sums.push((sums.at(-1) ?? 0) + expOf(level));
    return { _id: level, exp: expOf(level), expSum: sums.at(-1)! };
  }),
);

export default playerLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    PlayerLevel: ColumnsOf<typeof playerLevelTable> & { name?: Text };
  }
}
