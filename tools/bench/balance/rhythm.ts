import { median } from '../median';
import { report, reportAtLeast } from '../report';

/** When a battle dealt its cards, in seconds of fight at speed 1. */
export interface Battle {
  won: boolean;
  seconds: number;
  /** By wave, from the first on. */
  hands: readonly number[];
  lastWheel?: number;
}

/** From this wave on, cards are most likely to come too fast. */
const SECOND_HALF = 8;

/** The longest that a player should fight on with a full bar, once the last hand is dealt. */
const LONGEST_END = 45;

/** What battles have in common. Without a victory or a last wheel, their seconds are undefined. */
function rhythmOf(battles: readonly Battle[]) {
  const gaps = battles.flatMap(({ hands }) =>
    hands.slice(1).map((time, i) => ({ wave: i + 2, seconds: time - hands[i] })),
  );
  const between = (isSuch: (wave: number) => boolean) => {
    const seconds = gaps.filter(({ wave }) => isSuch(wave)).map((gap) => gap.seconds);
    return { usual: median(seconds), shortest: Math.min(...seconds) };
  };
  const won = battles.filter((battle) => battle.won);
  const rests = won.flatMap(({ seconds, lastWheel }) => (lastWheel === undefined ? [] : seconds - lastWheel));
  return {
    early: between((wave) => wave < SECOND_HALF),
    late: between((wave) => wave >= SECOND_HALF),
    hands: median(battles.map(({ hands }) => hands.length)),
    seconds: median(won.map(({ seconds }) => seconds)),
    end: median(won.map(({ seconds, hands }) => seconds - hands.at(-1)!)),
    won: won.length,
    wheels: rests.length,
    rest: median(rests),
  };
}

type Levels = readonly (readonly [level: number, battles: readonly Battle[]])[];

/** Prints the pace of the battles at each level, and checks it. */
export function reportRhythm(levels: Levels): void {
  print(levels);
  check(levels);
}

function print(levels: Levels): void {
  const pair = ({ usual, shortest }: { usual: number; shortest: number }) =>
    Number.isFinite(shortest) ? `${usual.toFixed(1)}, ${shortest.toFixed(1)}` : '';
  const rows = levels.map(([level, battles]) => {
    const { early, late, hands, seconds, end, won, wheels, rest } = rhythmOf(battles);
    const cells = {
      'until wave 7': pair(early),
      'from wave 8': pair(late),
      hands,
      'seconds of a victory': won ? Math.round(seconds) : 'lost',
      'after the last hand': won ? Math.round(end) : 'lost',
      'last wheel': `${wheels} of ${won}`,
      'after the last wheel': wheels ? Math.round(rest) : 'never came',
    };
    return [`level ${level}`, cells];
  });
  console.log(
    'Seconds of fight at speed 1 between two hands of cards (median, shortest), and what follows the last ones:',
  );
  console.table(Object.fromEntries(rows));
}

/** Cards leave time to fight, the last wheel is of use, and a battle fits into a break. */
function check(levels: Levels): void {
  const later = levels
    .map(([, battles]) => rhythmOf(battles).late)
    .filter(({ usual }) => usual !== undefined);
  const least = (values: readonly number[]) => (values.length ? Math.min(...values) : 0);
  reportAtLeast(
    'between two hands from wave 8 on, the lowest median',
    least(later.map((l) => l.usual)),
    's',
    10,
  );
  reportAtLeast('the shortest time between them', least(later.map((l) => l.shortest)), 's', 3);
  const ends = levels.map(([, battles]) => rhythmOf(battles).end).filter((end) => end !== undefined);
  report('the fight after the last hand, the longest median of a level', Math.max(...ends), 's', LONGEST_END);
  const { seconds, won, wheels, rest } = rhythmOf(levels.flatMap(([, battles]) => battles));
  reportAtLeast('victories with a wheel from the last boss', (100 * wheels) / won, '%', 50);
  reportAtLeast('the median of the fight after it', wheels && rest, 's', 15);
  reportAtLeast('the median length of a victory', seconds, 's', 180);
  report('the same, as an upper limit', seconds, 's', 300);
}
