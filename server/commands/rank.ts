import { rankContracts } from '#main/net/contracts/rank';
import { implement } from '#server/commands/command';
import type { PlayerState } from '#server/player/PlayerState';
import { personOf } from '#server/player/social';

/** What players are ranked by. */
const scores: Record<string, (player: PlayerState) => number> = {
  server: ({ character }) => character.global.max_level,
  abysm: ({ character }) => character.global.abysmHistoryMax,
};

export const rankCommands = implement(rankContracts, {
  global_top100: ({ typ, count }, call) => {
    const scoreOf = scores[typ];
    if (!scoreOf) return { ranks: [], rank: 0, score: 0 };
    const ranks = [...call.accounts()]
      .map((account) => call.look(account)!)
      .filter((player) => scoreOf(player) > 0)
      .sort((a, b) => scoreOf(b) - scoreOf(a) || a.character.create - b.character.create)
      .map((player, place) => ({
        ...personOf(player, call),
        global: { frame: player.character.global.frame },
        isPlayer: true,
        rank: place + 1,
        score: scoreOf(player),
      }));
    const own = ranks.find(({ account }) => account === call.player.account);
    return { ranks: ranks.slice(0, count), rank: own?.rank ?? 0, score: scoreOf(call.player) };
  },
});
