import { shown } from '../Person';
import type { Habit } from './Habit';

/** The modes on the challenge page, each with attempts of its own. */
const MODES = ['AbyssChallenge', 'BossChallenge', 'TeamraidChallenge'];

/** Makes the day's attempts at the other modes, while their page is open. */
export const playModes: Habit = {
  async act(player) {
    const raid = shown('teamraidmain');
    const start = raid && shown('btnNode', raid);
    if (start && player.isWorthTrying(start)) return player.tryOut(start);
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
