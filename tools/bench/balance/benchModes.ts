import { raidUnlocks } from '#bundles/excel/modes/raid';
import raidBuffs from '#bundles/excel/tables/raid/TeamRaidBuff';
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { SystemConfigs } from '#main/tables/settings/SystemConfigs';
import { bundle } from '../battle/bundle';
import { inTempFolder, measure } from '../battle/measure';
import { median } from '../median';
import { report, reportAtLeast } from '../report';
import type { Attempt, ChallengeMode } from './playModes';
import type { RaidRun } from './playRaid';

interface Target {
  mode: ChallengeMode;
  /** What the mode counts. */
  unit: string;
  /** Campaign levels passed, beginning with the one that unlocks the mode, and the runs at each. */
  players: [passed: number, runs: number][];
  /** What the first of these players beats even in a bad run. */
  least: number;
  /** How much further each of the others gets than the one before. */
  gain: number;
}

/** The abyss has fewer runs, because a strong player's takes long. */
const TARGETS: Target[] = [
  {
    mode: 'abyss',
    unit: 'layers',
    players: [
      [unlocks.Abyss_Open_Levels, 3],
      [25, 1],
    ],
    least: 2,
    gain: 4,
  },
  {
    mode: 'phantom',
    unit: 'bosses',
    players: [
      [unlocks.phatom_open, 5],
      [30, 5],
      [50, 5],
    ],
    least: 3,
    gain: 4,
  },
  {
    mode: 'morv',
    unit: 'bosses',
    players: [
      [new SystemConfigs().LimitRanking_Open, 3],
      [20, 3],
      [50, 3],
    ],
    least: 5,
    gain: 5,
  },
];

const FIRST_ATTEMPT_SECONDS = 360;

/** Checks that a player who has just unlocked a mode gets somewhere in it, and that a stronger one gets further. */
export function benchModes(): Promise<void> {
  return inTempFolder(async (folder) => {
    const script = await bundle('tools/bench/battle/headless.ts', folder);
    for (const target of TARGETS) {
      const play = ([passed, runs]: [number, number]) => measure(script, 'mode', target.mode, passed, runs);
      reportMode(target, await Promise.all(target.players.map(play)));
    }
    await benchRaid(script);
  });
}

/** Checks that a pair mostly wins a difficulty that it has just unlocked, but not without danger. */
async function benchRaid(script: string): Promise<void> {
  const buffs = raidBuffs.rows.map(({ _id }) => Number(_id)).filter((_, i) => i % 2 === 0);
  const difficulties = [1, 6, raidUnlocks.length];
  const results = await Promise.all(
    difficulties.map((difficulty) => measure(script, 'raid', difficulty, buffs)),
  );
  for (const [i, difficulty] of difficulties.entries()) reportRaid(difficulty, results[i]);
}

function reportRaid(difficulty: number, runs: readonly RaidRun[]): void {
  const name = `raid ${difficulty} as a pair`;
  const walls = runs.map(({ wall }) => wall);
  const countOf = (isMeant: (wall: number) => boolean) => walls.filter(isMeant).length;
  const wins = countOf((wall) => wall > 0);
  reportAtLeast(`${name}, won (walls: ${walls.join(', ')})`, wins, 'runs', 0.6 * runs.length);
  report(
    `${name}, without a scratch`,
    countOf((wall) => wall === 100),
    'runs',
    0.75 * runs.length,
  );
  report(
    `${name}, the longest run`,
    Math.max(...runs.map(({ seconds }) => seconds)),
    's',
    FIRST_ATTEMPT_SECONDS,
  );
}

function reportMode({ mode, unit, players, least, gain }: Target, attempts: readonly Attempt[][]): void {
  const beaten = attempts.map((runs) => runs.map((run) => run.beaten));
  const nameOf = (i: number) => `${mode} after campaign level ${players[i][0]}`;
  const longest = Math.max(...attempts[0].map(({ seconds }) => seconds));
  reportAtLeast(`${nameOf(0)}, the worst run (${beaten[0].join(', ')})`, Math.min(...beaten[0]), unit, least);
  report(`${nameOf(0)}, the longest run`, longest, 's', FIRST_ATTEMPT_SECONDS);
  for (let i = 1; i < players.length; i++) {
    const what = `${nameOf(i)}, the median run (${beaten[i].join(', ')})`;
    reportAtLeast(what, median(beaten[i]), unit, median(beaten[i - 1]) + gain);
  }
}
