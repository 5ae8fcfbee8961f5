import { stage } from '#engine/Stage';
import type { Habit } from './Habit';

/** The modes on the challenge page, each with attempts of its own. */
const MODES = ['AbyssChallenge', 'BossChallenge', 'TeamraidChallenge'];

/** Makes the day's attempts at the other modes, while their page is open. */
export const playModes: Habit = {
  async act(player) {
    const start = stage.root.find('teamraidmain')?.find('btnNode');
    if (start?.isLive && player.isWorthTrying(start)) return player.tryOut(start);
    for (const name of MODES) {
      const entry = stage.root.find('ScrollChallenge')?.find(name)?.find('BtnEntry');
      if (!entry?.isLive || !player.isWorthTrying(entry)) continue;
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
