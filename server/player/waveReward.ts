import { times } from '#server/player/items';
import type { Stack, StaticTables, TableRow } from '#server/StaticTables';

type Columns = 'rewardBase' | 'rewardPer' | 'rewardOne' | 'rewardThree' | 'rewardFour' | 'rewardSix';

/**
 * What a level of the campaign or of the raids grants. It grows in steps with the waves survived; `fifth` returns
 * the step of the fifth.
 */
export function waveReward(
  tables: StaticTables,
  row: Pick<TableRow<'Levels' | 'TeamRaidLevels'>, Columns> | undefined,
  waves: number,
  fifth: () => Stack[],
): Stack[] {
  const step = (column: Columns, more: number) => (waves > more ? tables.stacks(row, column) : []);
  return [
    ...tables.stacks(row, 'rewardBase'),
    ...times(step('rewardPer', 1), waves),
    ...step('rewardOne', 1),
    ...step('rewardThree', 3),
    ...step('rewardFour', 4),
    ...(waves > 5 ? fifth() : []),
    ...step('rewardSix', 6),
  ];
}
