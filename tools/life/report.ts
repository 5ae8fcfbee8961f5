import { lastLevel } from '#bundles/excel/balance';
import items from '#bundles/excel/tables/items/Item';
import { unlocks } from '#bundles/excel/tables/settings/Config';
import { median } from '../bench/median';
import { firstWins, longestStop } from './attempts';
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

export function printHead(): void {
  console.log(`${line(COLUMNS)}  opened`);
}

/** `firsts` is the share of levels so far that were won at the first attempt. */
export function printDay(seed: number, row: DayRow, levelBefore: number): void {
  const { day, level, power, stamina, battles, minutes, firstWins } = row;
  const cells = [seed, day, level, power, stamina, battles, minutes, `${Math.round(100 * firstWins)}%`];
  console.log(`${line(cells)}  ${openedBetween(levelBefore, level)}`);
}

/** Prints how each life went, and the medians of several. */
export function printSummary(lives: readonly Life[]): void {
  const rows = lives.flatMap(({ seed, days, attempts }) => {
    const end = days.at(-1);
    if (!end || !attempts?.length) return [];
    const { level, days: stop } = longestStop(attempts);
    const lastLevelOn = end.level >= lastLevel ? end.day : Number.NaN;
    return [{ seed, lastLevelOn, firsts: Math.round(100 * firstWins(attempts)), stop: round(stop), level }];
  });
  const middle = (key: 'lastLevelOn' | 'firsts' | 'stop') => median(rows.map((row) => row[key]));
  console.log();
  for (const { seed, ...row } of rows) console.log(`Life ${seed}: ${sentence(row)} at level ${row.level}`);
  if (rows.length > 1)
    console.log(
      `Medians: ${sentence({ lastLevelOn: middle('lastLevelOn'), firsts: middle('firsts'), stop: middle('stop') })}`,
    );
}

function sentence({ lastLevelOn, firsts, stop }: { lastLevelOn: number; firsts: number; stop: number }) {
  const end = lastLevelOn ? `passed on day ${lastLevelOn}` : 'not passed';
  return `level ${lastLevel} ${end}, ${firsts}% of first attempts won, longest stop ${stop} days`;
}

/** Prints for each item what came in from where, and what was spent on what. */
export function printAccounts(accounts: Record<string, Account>): void {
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
  const total = entries.reduce((sum, entry) => sum + entry.sum, 0);
  const largest = entries.slice(0, SHOWN_COMMANDS).map(({ command, sum }) => `${command} ${sum}`);
  return [total, ...largest].join(', ');
}

function openedBetween(before: number, level: number): string {
  const opened = Object.entries(unlocks).filter(([, at]) => at > before && at <= level);
  return opened
    .map(([setting]) => setting.replace(/_?(open|unlock).*$/i, '').replaceAll('_', ' '))
    .join(', ');
}

const round = (value: number) => Math.round(value * 10) / 10;

const line = (cells: readonly unknown[]) => cells.map((cell) => String(cell).padStart(7)).join(' ');
