/*
 * Prints the progress and the results of simulated lives to the console. `printHead` and
 * `printDay` share the fixed column widths of `line`, so the head belongs before the first day.
 * `printSummary` then pools the attempts of all lives by stretch of the campaign, while
 * `printAccounts` works on item accounts alone. Nothing is kept between calls, so the caller has
 * to pass the level before each day.
 */
import { lastLevel } from '#bundles/excel/balance';
import items from '#bundles/excel/tables/items/Item';
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { median } from '../bench/median';
import { dayOf, firstAttempts, stops } from './attempts';
import type { Account } from './Books';
import type { DayRow } from './DayRow';
import type { Attempt } from './Diary';

/** A life as its process reported it. */
export interface Life {
  seed: number;
  days: readonly DayRow[];
  attempts?: readonly Attempt[];
}

const COLUMNS = ['seed', 'day', 'level', 'power', 'stamina', 'battles', 'minutes', 'firsts'];
const SHOWN_COMMANDS = 5;
/** Stretches of the campaign, from a level to another. */
const STAGES = [
  [1, 3],
  [4, 10],
  [11, 20],
  [21, 45],
  [46, lastLevel],
] as const;
const MILESTONES = [50, lastLevel];

export function printHead(): void {
  console.log(`${line(COLUMNS)}  opened`);
}

/** `firsts` is the share of levels so far that were won at the first attempt. */
export function printDay(seed: number, row: DayRow, levelBefore: number): void {
  const { day, level, power, stamina, battles, minutes, firstWins } = row;
  const cells = [seed, day, level, power, stamina, battles, minutes, `${Math.round(100 * firstWins)}%`];
  console.log(`${line(cells)}  ${openedBetween(levelBefore, level)}`);
}

/** Prints how the lives went, stage by stage. */
export function printSummary(lives: readonly Life[]): void {
  // Lives without attempts drop out here, so `attempts[0]` further down exists. The days printed
  // for a milestone therefore need not line up with `lives`.
  const battles = lives.map(({ attempts = [] }) => attempts).filter(({ length }) => length > 0);
  console.log('\nFirst attempts won, and how the victories among them went:');
  const rows = STAGES.flatMap(([from, to]) => {
    const isHere = ({ level }: { level: number }) => level >= from && level <= to;
    const first = battles.flatMap((attempts) => firstAttempts(attempts).filter(isHere));
    // A stage that no life has reached gets no row at all, since `flatMap` drops the empty array.
    if (first.length === 0) return [];
    const won = first.filter((attempt) => attempt.won);
    const longest = Math.max(
      ...battles.flatMap((attempts) => stops(attempts).filter(isHere)).map(({ days }) => days),
    );
    // The first share is of all first attempts, but the walls and medians count only the victories
    // among them. Without a victory those cells stay empty.
    const cells = {
      'first attempts won': shareOf(won, first),
      'walls untouched': shareOf(
        won.filter(({ wall }) => wall === 100),
        won,
      ),
      'wall left (median)': won.length ? `${median(won.map(({ wall }) => wall))}%` : '',
      'seconds (median)': won.length ? Math.round(median(won.map(({ seconds }) => seconds))) : '',
      'longest stop in days': round(longest),
    };
    return [[`levels ${from} to ${to}`, cells]];
  });
  console.table(Object.fromEntries(rows));
  for (const level of MILESTONES) {
    // Where `dayOf` finds no day, the first recorded attempt decides. Attempts that begin at level
    // 60 print "earlier" for level 50, and those that begin at 40 and never pass 50 print "later".
    const days = battles.map(
      (attempts) => dayOf(level, attempts) ?? (attempts[0].level > level ? 'earlier' : 'later'),
    );
    console.log(`Level ${level} passed on day: ${days.join(', ')}`);
  }
}

/**
 * Three of eight gives "38% (3 of 8)". An empty whole gives an empty text, as the division would
 * yield NaN.
 */
const shareOf = (some: readonly unknown[], all: readonly unknown[]): string =>
  all.length ? `${Math.round((100 * some.length) / all.length)}% (${some.length} of ${all.length})` : '';

/** Prints for each item what came in from where, and what was spent on what. */
export function printAccounts(accounts: Record<string, Account>): void {
  // The keys of `accounts` are strings, so the ids are turned into strings to match.
  const names = new Map(items.rows.map(({ _id, name }) => [String(_id), name.en]));
  for (const [id, account] of Object.entries(accounts)) {
    console.log(`${names.get(id)} (${id})`);
    console.log(`    in  ${sumUp(account, 'in')}`);
    console.log(`    out ${sumUp(account, 'out')}`);
  }
}

function sumUp(account: Account, way: 'in' | 'out'): string {
  const entries = Object.entries(account)
    .map(([command, sums]) => ({ command, sum: sums[way] }))
    .filter(({ sum }) => sum > 0)
    .sort((a, b) => b.sum - a.sum);
  // The total covers every command, though only the largest few are named after it, so the named
  // sums can add up to less.
  const total = entries.reduce((sum, entry) => sum + entry.sum, 0);
  const largest = entries.slice(0, SHOWN_COMMANDS).map(({ command, sum }) => `${command} ${sum}`);
  return [total, ...largest].join(', ');
}

function openedBetween(before: number, level: number): string {
  // The lower bound is excluded and the upper one included: from level 3 to 5, this lists what
  // opens at 4 and 5, and nothing is listed twice on the next day.
  const opened = Object.entries(unlocks).filter(([, at]) => at > before && at <= level);
  // Cuts the key from its first "open" or "unlock" on, so a key like "daily_shop_unlock_level"
  // would print as "daily shop".
  return opened
    .map(([setting]) => setting.replace(/_?(open|unlock).*$/i, '').replaceAll('_', ' '))
    .join(', ');
}

const round = (value: number) => Math.round(value * 10) / 10;

/**
 * Longer values are not cut, but push the rest of their row to the right.
 */
const line = (cells: readonly unknown[]) => cells.map((cell) => String(cell).padStart(7)).join(' ');
