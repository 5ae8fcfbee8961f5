/*
 * Decides how many stages are complete and which boxes wait, for the panel and the badge alike.
 */
import type { WishTreeRecord } from '#main/net/contracts/smallEvents';
import { worldTreeTotalConfig } from '#main/tables/initConfig';

export type WishBoard = Pick<WishTreeRecord, 'drawNum' | 'finish' | 'pickList' | 'taskList'>;

/** The rows of "Shop" that sell wish tickets. */
export const TicketGoods = { free: 'wt01', paid: 'wt02' } as const;

/**
 * `drawNum` is one ahead of the completed stages: 3 gives 2, and both 1 and 0 give 0.
 */
export const completedStages = ({ drawNum }: WishBoard): number => Math.max(0, drawNum - 1);

export function isBoxWaiting(board: WishBoard, box: string | number): boolean {
  const row = worldTreeTotalConfig.GetConfig(box);
  return !!row && !board.pickList[box] && row.drawNum <= completedStages(board);
}
