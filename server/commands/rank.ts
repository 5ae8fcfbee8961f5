import { rankContracts } from '#main/net/contracts/rank';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { morvBoardNamed } from '#server/morv/seasons';

export const rankCommands = implement(rankContracts, {
  /** Serves every board that a family lists in its `scores`. */
  global_top100: ({ typ, count }, call) => {
    const board = call.board(morvBoardNamed(call, typ) ?? typ);
    const ranks = board.top(count).flatMap(({ member, rank, score }) => {
      const card = call.card(member);
      return card ? Object.assign({ global: { frame: card.frame }, isPlayer: true, rank, score }, card) : [];
    });
    const own = board.placeOf(call.player.account);
    return { ranks, rank: own?.rank ?? 0, score: own?.score ?? 0 };
  },
});

export default family({ commands: rankCommands });
