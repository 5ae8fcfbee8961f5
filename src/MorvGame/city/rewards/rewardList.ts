import type { Node } from '#engine/Node';
import { Mask } from '#engine/widgets/Mask';

/** The grid of the reward screens. A row has room for a cell and its caption. */
export const REWARD_GRID = { columns: 4, cellWidth: 227.5, margin: 100, rowHeight: 200, rowGap: 44 } as const;

const MAX_ROWS = 4;
/** A longer list shows part of a row, as a sign that it scrolls. */
const ROWS_OF_LONG_LIST = 3.5;

/** Fits a reward screen's scroll view to its number of cells. */
export function fitRewardList(scroll: Node, count: number): void {
  const { columns, cellWidth, margin, rowHeight, rowGap } = REWARD_GRID;
  const rows = Math.max(1, Math.ceil(count / columns));
  scroll.width = cellWidth * Math.min(count, columns) + margin;
  const isLong = rows > MAX_ROWS;
  scroll.height = (isLong ? ROWS_OF_LONG_LIST : rows) * (rowHeight + rowGap) - rowGap;
  // A list that fits needs no mask, which would clip the cells as they drop in.
  scroll.getComponentInChildren(Mask)!.enabled = isLong;
}
