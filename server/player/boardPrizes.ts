import type { PlayerState } from '#server/player/PlayerState';

/** More than the boards that can be settled before a wrong date is noticed. */
const REMEMBERED = 20;

declare module '#server/player/PlayerState' {
  interface PlayerState {
    /** The names of the boards that have paid the player, the latest last. */
    paidBoards?: string[];
  }
}

export const hasPaid = ({ paidBoards = [] }: PlayerState, board: string): boolean =>
  paidBoards.includes(board);

/**
 * Notes that a board pays the player. Returns false if it did before: one that was settled on a wrong date is
 * settled again when its time comes.
 */
export function takeBoardPrize(player: PlayerState, board: string): boolean {
  if (hasPaid(player, board)) return false;
  player.paidBoards = [...(player.paidBoards ?? []), board].slice(-REMEMBERED);
  return true;
}
