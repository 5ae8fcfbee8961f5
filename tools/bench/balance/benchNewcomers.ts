import { writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { curve } from '#bundles/excel/table';
import { bundle } from '../battle/bundle';
import { inTempFolder, measure } from '../battle/measure';
import { report, reportAtLeast } from '../report';
import type { Hand } from './playNewcomer';

const LIVES = [1, 2, 3, 4];
const LEVELS = 10;
/** From here on, about a third of the walls should stay whole, as on the levels after these. */
const DANGER_FROM = 4;

const TRIALS: readonly [hand: Hand, hasOffer: boolean, battles: number][] = [
  ['careful', false, 2],
  ['careful', true, 1],
  ['blind', false, 1],
  ['blind', true, 1],
];

/** By trial and level. */
type Walls = readonly (readonly (readonly number[])[])[];

/**
 * Checks that the first levels are dangerous, but not for those who pick well, and that the first offer doesn't end
 * the danger. The players are those of `npm run life`, with what they own at each level.
 */
export function benchNewcomers(): Promise<void> {
  return inTempFolder(async (folder) => {
    const script = await bundle('tools/bench/battle/headless.ts', folder);
    const lives = await Promise.all(
      LIVES.map(async (life) => {
        const file = join(folder, `life${life}.json`);
        await writeFile(file, JSON.stringify(await measure(script, 'live', LEVELS, life)));
        const trials: number[][][] = [];
        for (const [hand, hasOffer, battles] of TRIALS) {
          const seeds = Array.from({ length: battles }, (_, i) => life + i * LIVES.length);
          trials.push(await measure(script, 'newcomer', file, hand, hasOffer, seeds));
        }
        return trials;
      }),
    );
    const walls = TRIALS.map((_, trial) =>
      curve(0, LEVELS - 1, (i) => lives.flatMap((life) => life[trial][i])),
    );
    printWalls(walls);
    check(walls);
  });
}

function printWalls(walls: Walls): void {
  console.log('What is left of the wall after the first levels, in percent:');
  const rows = curve(0, LEVELS - 1, (i) => {
    const cells = TRIALS.map(([hand, hasOffer], trial) => [
      `${hand}${hasOffer ? ', with the first offer' : ''}`,
      walls[trial][i].join(' '),
    ]);
    return [`level ${i + 1}`, Object.fromEntries(cells)];
  });
  console.table(Object.fromEntries(rows));
}

function check([careful, withOffer, blind]: Walls): void {
  reportAtLeast('the least wall of careful players after level 1', Math.min(...careful[0]), '%', 100);
  const later = (trial: Walls[number]) => trial.slice(DANGER_FROM - 1).flat();
  const levels = `levels ${DANGER_FROM} to ${LEVELS}`;
  reportAtLeast(`${levels}, won by careful players`, share(later(careful), isWon), '%', 92);
  reportAtLeast(`${levels}, walls that they keep whole`, share(later(careful), isWhole), '%', 20);
  report('the same again, as an upper limit', share(later(careful), isWhole), '%', 50);
  report('the same with the first offer', share(later(withOffer), isWhole), '%', 75);
  const ratio = damage(later(blind)) / damage(later(careful));
  reportAtLeast(`${levels}, damage to the walls of blind players`, ratio, "times careful ones'", 1.5);
}

const share = (walls: readonly number[], isSuch: (wall: number) => boolean): number =>
  (100 * walls.filter(isSuch).length) / walls.length;

const damage = (walls: readonly number[]): number =>
  walls.reduce((sum, wall) => sum + 100 - wall, 0) / walls.length;

const isWon = (wall: number) => wall > 0;
const isWhole = (wall: number) => wall === 100;
