import { startFight } from '#tests/battle/fight';
import { median } from '../median';

const LEVEL = 35;
const SEEDS = [1, 2, 3, 4, 5];
const LONGEST_BATTLE = 1200;

/** Plays a middle level to its end with each seed. Returns the median of played time over CPU time. */
export async function measurePace() {
  const paces: number[] = [];
  for (const seed of SEEDS) {
    const fight = await startFight({ level: LEVEL, player: 'advanced', auto: true, seed });
    const before = process.cpuUsage();
    const played = fight.until(() => fight.isOver, LONGEST_BATTLE);
    const { user, system } = process.cpuUsage(before);
    paces.push(played / ((user + system) / 1e6));
  }
  return { level: LEVEL, pace: median(paces), slowest: Math.min(...paces) };
}
