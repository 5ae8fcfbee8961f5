import type { RealmCall } from '#server/Call';
import type { SettlementStep } from '#server/family';
import { sendMail } from '#server/player/mail';
import type { PlayerState } from '#server/player/PlayerState';
import { numberOf, type TableRow } from '#server/StaticTables';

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

type Prize = TableRow<'LimitRankSingleReward'> | TableRow<'LimitRankingSingleReward'>;

/** Returns the steps that mail everybody on a board the prize of their place. `key` stands for the board in `takeBoardPrize`. */
export function mailPrizes(
  call: RealmCall,
  board: string,
  prizes: readonly Prize[],
  mail: string,
  key = board,
): SettlementStep[] {
  const places = call.board(board);
  return places.top(places.size).flatMap(({ member, rank }): SettlementStep[] => {
    const prize = prizes.find(({ limit }) => !numberOf(limit) || rank <= numberOf(limit));
    if (!prize) return [];
    const award: SettlementStep = (step) => {
      const winner = step.other(member);
      if (!winner || !takeBoardPrize(winner, key)) return;
      const items = step.tables.stacks(prize, 'reward');
      sendMail(winner, step, mail, { rank, items, frame: numberOf(prize.frame) });
    };
    return [award];
  });
}
