/*
 * Checks the game's balance by having a bundled headless script play battles, and compares the
 * results with bounds. Levels are played with several seeds by players of different strength, and
 * the wins are counted. The battles of the opening and later levels are then summed up in a table.
 * After that, skills are compared with the median skill, and ultimates with the same skill without
 * them.
 */
import { bundle } from '../battle/bundle';
import { inTempFolder, measure } from '../battle/measure';
import { median } from '../median';
import { report, reportAtLeast } from '../report';
import type { Outcome, Player } from './playLevel';
import type { SkillFigures } from './skillDamage';

const OPENING_LEVELS = [1, 2, 3];
const OPENING_SEEDS = 20;
/** The first level that starter gear isn't enough for. */
const UPGRADE_LEVEL = 5;
/** `benchNewcomers` has the levels before these. Level 40 is one of those with a harder end. */
const LATER_LEVELS = [20, 38, 40, 67, 70];
const LATER_SEEDS = 10;
const FEW_SEEDS = 5;

export function benchBalance(): Promise<void> {
  return inTempFolder(async (folder) => {
    const script = await bundle('tools/bench/battle/headless.ts', folder);
    // Starts all levels at once. `Promise.all` keeps their order, so the outcomes at index `i`
    // belong to `levels[i]`, which the reports below rely on.
    const play = (levels: number[], seeds: number, player: Player) =>
      Promise.all(levels.map((level) => measure(script, 'level', level, seeds, player)));

    const opening = await play(OPENING_LEVELS, OPENING_SEEDS, 'starter');
    opening.forEach((outcomes, i) => {
      reportAtLeast(
        `wins of level ${OPENING_LEVELS[i]} in starter gear`,
        winsOf(outcomes),
        `of ${OPENING_SEEDS}`,
        19,
      );
    });
    report('the longest battle of level 1', Math.max(...opening[0].map(({ seconds }) => seconds)), 's', 240);

    const [careless] = await play([1], FEW_SEEDS, 'careless');
    reportAtLeast(
      'wins of level 1 without wall skills and chests',
      winsOf(careless),
      `of ${FEW_SEEDS}`,
      FEW_SEEDS,
    );

    const [unprepared] = await play([UPGRADE_LEVEL], FEW_SEEDS, 'starter');
    // Here the bound is an upper one: more than 2 wins of 5 would mean that the level doesn't call
    // for upgrades.
    report(`wins of level ${UPGRADE_LEVEL} in starter gear`, winsOf(unprepared), `of ${FEW_SEEDS}`, 2);

    const later = await play(LATER_LEVELS, LATER_SEEDS, 'expected');
    later.forEach((outcomes, i) => {
      reportAtLeast(
        `wins of level ${LATER_LEVELS[i]} at the expected strength`,
        winsOf(outcomes),
        `of ${LATER_SEEDS}`,
        6,
      );
    });
    // Both lists must be joined in the same order, since `printFights` matches them by index.
    printFights([...OPENING_LEVELS, ...LATER_LEVELS], [...opening, ...later]);

    const hands = ['plain', 'all cards'] as const;
    const tables = await Promise.all(hands.map((hand) => measure(script, 'skills', hand)));
    for (const [i, figures] of tables.entries()) reportSkills(hands[i], figures);
    reportUltimates(await measure(script, 'ultimates'));
  });
}

const winsOf = (outcomes: readonly Outcome[]): number => outcomes.filter(({ won }) => won).length;

function printFights(levels: readonly number[], outcomes: readonly Outcome[][]): void {
  const rows = outcomes.map((battles, i) => {
    // Leaves out the keys of an outcome that aren't meant for a median, and rounds the rest to
    // whole numbers.
    const typical = (key: Exclude<keyof Outcome, 'won' | 'hands' | 'lastWheel'>) =>
      Math.round(median(battles.map((battle) => battle[key])));
    return [
      `level ${levels[i]}`,
      {
        seconds: typical('seconds'),
        monsters: typical('crowd'),
        'height of kills': typical('front'),
        'boss seconds': typical('bossSeconds'),
        'battles with a hurt wall': `${battles.filter(({ wall }) => wall < 100).length} of ${battles.length}`,
      },
    ];
  });
  console.log('Medians of these battles (monsters appear at a height of 840 and meet the wall at -465):');
  console.table(Object.fromEntries(rows));
}

/** A skill may excel or fall short in one role, but not in both. */
function reportSkills(hand: string, figures: readonly SkillFigures[]): void {
  const usual = {
    crowd: median(figures.map(({ crowd }) => crowd)),
    boss: median(figures.map(({ boss }) => boss)),
  };
  console.log(`Damage a second in multiples of the attack, ${hand}:`);
  printSkills([...figures, { name: 'median', ...usual }]);

  const isUnusual = (share: number) => share < 0.5 || share > 2;
  // Both roles must be unusual. With medians of 4 for crowds and 2 for bosses, a skill with 1.5 in
  // each has shares of 0.375 and 0.75, so it is no outlier. With 0.8 against bosses, a share of
  // 0.4, it would be one.
  const outliers = figures.filter(
    ({ crowd, boss }) => isUnusual(crowd / usual.crowd) && isUnusual(boss / usual.boss),
  );
  report(`skills below half or above twice the median in both roles, ${hand}`, outliers.length, '', 0);
}

/**
 * An ultimate must be a real gain in one role at least, and lose little in the other. The player holds each of the
 * other cards once.
 */
function reportUltimates(gains: readonly SkillFigures[]): void {
  console.log("A skill's damage with its ultimate, as a multiple of that without:");
  printSkills(gains);
  report(
    'the ultimates that gain in no role, or lose over a tenth in one',
    gains.filter(isPoorPick).length,
    '',
    0,
  );
}

/**
 * Gains of 1.3 and 0.95 pass. 1.05 and 1 are poor, as neither role reaches 1.1, and so are 1.5 and
 * 0.85, as one falls below 0.9.
 */
const isPoorPick = ({ crowd, boss }: SkillFigures): boolean =>
  Math.max(crowd, boss) < 1.1 || Math.min(crowd, boss) < 0.9;

function printSkills(figures: readonly SkillFigures[]): void {
  const rows = figures.map(({ name, crowd, boss }) => [
    name,
    { crowd: Number(crowd.toFixed(2)), boss: Number(boss.toFixed(2)) },
  ]);
  // Rows are keyed by name, so of two figures with the same name only the later would be printed.
  console.table(Object.fromEntries(rows));
}
