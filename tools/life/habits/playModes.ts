import type { Node } from '#engine/Node';
import { shown } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** The modes on the challenge page, each with attempts of its own. */
const MODES = ['AbyssChallenge', 'BossChallenge', 'TeamraidChallenge'];

/** The screens that two of them open first, with the button that starts the battle. */
const LOBBIES = { BossInfo: 'BtnEntry', teamraidmain: 'btnNode' };

/** Makes the day's attempts at the other modes, while their page is open. */
export const playModes: Habit = {
  async act(player) {
    for (const [name, button] of Object.entries(LOBBIES)) {
      const lobby = shown(name);
      if (lobby) return enter(player, shown(button, lobby));
    }
    const page = shown('ScrollChallenge');
    if (!page) return false;
    for (const name of MODES) {
      const mode = shown(name, page);
      const entry = mode && shown('BtnEntry', mode);
      if (!entry || !player.isWorthTrying(entry)) continue;
      if ((await player.bringIntoView(entry)) && (await player.tryOut(entry))) {
        // The page is worth another look, for the next attempt.
        player.visited.delete('ScrollChallenge');
        await player.wait(3);
        return true;
      }
    }
    return false;
  },
};

/** Starts the battle, alone if nobody else is there. */
async function enter(player: Player, start: Node | undefined): Promise<boolean> {
  const question = shown('Tips4');
  const yes = question && shown('btn2', question);
  if (yes) return player.tap(yes);
  return !!start && player.reachable.includes(start) && player.isWorthTrying(start) && player.tryOut(start);
}
