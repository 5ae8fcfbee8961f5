import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { curve } from '#bundles/excel/table';
import { bundle } from '../battle/bundle';
import { inTempFolder, measure } from '../battle/measure';
import { median } from '../median';
import { report, reportAtLeast } from '../report';
import type { FirstBattle, Hand } from './playNewcomer';
import { reportRhythm } from './rhythm';

const LIVES = [1, 2, 3, 4];
const LEVELS = 10;
/** From here on, about a third of the walls should stay whole, as on the levels after these. */
const DANGER_FROM = 4;

/** Each kind of player spends its gift cards as the game offers it, or none. */
const KINDS = { 'no cards': false, 'all cards': true };
const BATTLES: Readonly<Record<Hand, number>> = { careful: 2, blind: 1 };
const HANDS = Object.keys(BATTLES) as Hand[];

/** By level. */
type Trial = readonly (readonly FirstBattle[])[];

/**
 * Checks that the first levels are dangerous, but not for those who pick well, whether or not they spend their gift
 * cards. The players are those of `npm run life`, with what they own at each level.
 */
export function benchNewcomers(): Promise<void> {
  return inTempFolder(async (folder) => {
    const script = await bundle('tools/bench/battle/headless.ts', folder);
    const trials: Record<string, Record<Hand, Trial>> = {};
    await Promise.all(
      Object.entries(KINDS).map(async ([kind, spendsCards]) => {
        const lives = await Promise.all(
          LIVES.map((life) => fightAsNewcomer(script, folder, life, spendsCards)),
        );
        const battlesWith = (hand: Hand) =>
          curve(0, LEVELS - 1, (i) => lives.flatMap((life) => life[hand][i]));
        trials[kind] = { careful: battlesWith('careful'), blind: battlesWith('blind') };
      }),
    );
    const kinds = Object.keys(KINDS);
    printWalls(
      kinds.flatMap((kind) => HANDS.map((hand) => [`${kind}, ${hand}`, trials[kind][hand]] as const)),
    );
    for (const kind of kinds) {
      console.log(`\n${kind}:`);
      reportRhythm(trials[kind].careful.map((battles, i) => [i + 1, battles]));
      check(trials[kind], kind);
    }
  });
}

/** Lives a new player's first hour, and fights each level with what the player owned at its start. */
async function fightAsNewcomer(
  script: string,
  folder: string,
  life: number,
  spendsCards: boolean,
): Promise<Record<Hand, Trial>> {
  const file = join(folder, `life${life}${spendsCards}.json`);
  await writeFile(file, JSON.stringify(await measure(script, 'live', LEVELS, life, spendsCards)));
  const fight = (hand: Hand) =>
    measure(
      script,
      'newcomer',
      file,
      hand,
      curve(0, BATTLES[hand] - 1, (i) => life + i * LIVES.length),
    );
  const [careful, blind] = await Promise.all([fight('careful'), fight('blind')]);
  return { careful, blind };
}

function printWalls(trials: readonly (readonly [string, Trial])[]): void {
  console.log('First attempts won, the median of the wall left in percent, and the walls that stayed whole:');
  const rows = curve(0, LEVELS - 1, (i) => {
    const cells = trials.map(([name, trial]) => [name, describe(trial[i])]);
    return [`level ${i + 1}`, Object.fromEntries(cells)];
  });
  const later = trials.map(([name, trial]) => [name, describe(trial.slice(DANGER_FROM - 1).flat())]);
  console.table(Object.fromEntries([...rows, [`${DANGER_FROM} to ${LEVELS}`, Object.fromEntries(later)]]));
}

function describe(battles: readonly FirstBattle[]): string {
  const wall = median(battles.map((battle) => battle.wall));
  return `${battles.filter(isWon).length} of ${battles.length}, ${wall}%, ${battles.filter(isWhole).length}`;
}

function check({ careful, blind }: Record<Hand, Trial>, kind: string): void {
  const least = Math.min(...careful[0].map(({ wall }) => wall));
  reportAtLeast(`the least wall of careful players after level 1, ${kind}`, least, '%', 100);
  const later = (trial: Trial) => trial.slice(DANGER_FROM - 1).flat();
  const levels = `levels ${DANGER_FROM} to ${LEVELS}, ${kind}`;
  reportAtLeast(`${levels}: won by careful players`, share(later(careful), isWon), '%', 92);
  reportAtLeast(`${levels}: walls that they keep whole`, share(later(careful), isWhole), '%', 20);
  report('the same again, as an upper limit', share(later(careful), isWhole), '%', 50);
  const ratio = damage(later(blind)) / damage(later(careful));
  reportAtLeast(`${levels}: damage to the walls of blind players`, ratio, "times careful ones'", 1.5);
}

const share = (battles: readonly FirstBattle[], isSuch: (battle: FirstBattle) => boolean): number =>
  (100 * battles.filter(isSuch).length) / battles.length;

const damage = (battles: readonly FirstBattle[]): number =>
  battles.reduce((sum, { wall }) => sum + 100 - wall, 0) / battles.length;

const isWon = ({ won }: FirstBattle) => won;
const isWhole = ({ wall }: FirstBattle) => wall === 100;
