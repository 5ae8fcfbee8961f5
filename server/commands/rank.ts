/*
 * Builds a leaderboard by merging the stored scores of real players with generated robot scores,
 * then works out the caller's own place in that mixture. The robots aren't on the stored board, so
 * both the list and the caller's rank have to account for them separately.
 */
import { rankContracts } from '#main/net/contracts/rank';
import { implement } from '#server/commands/command';
import { championshipBoardNamed } from '#server/events/championship';
import { family } from '#server/family';
import { morvBoardNamed } from '#server/morv/seasons';
import { robotAt, robotScores } from '#server/player/robots';

export const rankCommands = implement(rankContracts, {
  /** Serves every board that a family lists in its `scores`. */
  global_top100: ({ typ, count }, call) => {
    const board = call.board(
      morvBoardNamed(call, typ) ?? championshipBoardNamed(typ, call.player, call) ?? typ,
    );
    // A member whose card can't be found is left out, and those below move up.
    const players = board.top(count).flatMap(({ member, score }) => {
      const card = call.card(member);
      return card ? { card, score } : [];
    });
    const robots = robotScores(call, typ, board.size).map((score) => ({ card: undefined, score }));
    // The sort is stable, so a player ranks above a robot with the same score.
    const ranks = [...players, ...robots]
      .sort((one, other) => other.score - one.score)
      .slice(0, count)
      .map(({ card, score }, index) => {
        const rank = index + 1;
        if (!card) return { ...robotAt(call, rank), rank, score };
        return Object.assign({ global: { frame: card.frame }, isPlayer: true, rank, score }, card);
      });
    const own = board.placeOf(call.player.account);
    if (!own) return { ranks, rank: 0, score: 0 };
    // The stored rank counts players only. Third place with two robots scoring higher becomes rank
    // 5, and a robot with an equal score doesn't push the player down, which matches the sort
    // above.
    return {
      ranks,
      rank: own.rank + robots.filter(({ score }) => score > own.score).length,
      score: own.score,
    };
  },
});

export default family({ commands: rankCommands });
