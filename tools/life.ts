// Plays whole lives: new players who tap through the game day after day, until they have passed the last level.
// Settings, as in `npm run life -- days=3 seed=2`:
//   days=70      the last day
//   seed=1       decides all chances; `seeds=8` plays eight lives, with the seeds from `seed` on, one on each core
//   cards=yes    also spends the gift cards on what the game offers for them
//   save=FOLDER  saves the account after each day
//   from=FILE    goes on with such an account
//   json=FILE    saves every day, every campaign battle and the books of every item
//   trace=yes    prints every tap
import { fork } from 'node:child_process';
import { mkdirSync, writeFileSync } from 'node:fs';
import { onFreeCore } from './battle/onFreeCore';
import { bundle } from './bench/battle/bundle';
import { inTempFolder } from './bench/battle/measure';
import type { DayRow } from './life/DayRow';
import type { LifeNews } from './life/LifeNews';
import type { LifeSettings } from './life/LifeSettings';
import { type Life, printAccounts, printDay, printHead, printSummary } from './life/report';

const settings = Object.fromEntries(process.argv.slice(2).map((word) => word.split('=')));
const { days = 70, seed = 1, seeds = 1, cards, save, from, json, trace } = settings;
if (save) mkdirSync(save, { recursive: true });

printHead();
await inTempFolder(async (folder) => {
  const script = await bundle('tools/life/live.ts', folder);
  const all = Array.from({ length: Number(seeds) }, (_, i) => Number(seed) + i);
  const lives = await Promise.all(all.map((each) => onFreeCore(() => live(script, each))));
  printSummary(lives);
  if (json) writeFileSync(json, JSON.stringify(lives));
});

async function live(script: string, seed: number): Promise<Life> {
  const rows: DayRow[] = [];
  const life: Life = { seed, days: rows };
  const plan: LifeSettings = { seed, days: Number(days), spendsCards: !!cards, from, save, trace: !!trace };
  const child = fork(script, [JSON.stringify(plan)], { execArgv: ['--import=tsx', '--no-warnings'] });
  child.on('message', (news: LifeNews) => {
    if ('tap' in news) console.log(news.tap);
    else if ('day' in news) {
      printDay(seed, news.day, rows.at(-1)?.level ?? 0);
      rows.push(news.day);
    } else if ('error' in news) {
      console.error(news.error);
    } else {
      Object.assign(life, news);
      if (!json) printAccounts(news.accounts);
    }
  });
  const exitCode = await new Promise((done) => child.on('close', done));
  if (exitCode !== 0) process.exitCode = 1;
  return life;
}
