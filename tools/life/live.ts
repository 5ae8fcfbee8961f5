// Plays one life and reports it to the parent process. It needs a process of its own, because the headless game
// replaces the clocks.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { Life } from './Life';
import type { LifeNews } from './LifeNews';
import type { LifeSettings } from './LifeSettings';

const tell = (news: LifeNews) => new Promise((done) => process.send!(news, done));

const { seed, days, spendsCards, from, save, trace }: LifeSettings = JSON.parse(process.argv[2]);
const saved = from && JSON.parse(readFileSync(from, 'utf8'));
const life = await Life.begin({ seed, spendsCards, saved });
if (trace) life.onTap = (tap) => void tell({ tap });
let exitCode = 0;
try {
  for (let day = life.diary.day; day <= days && !life.isComplete; day++) {
    const row = await life.playDay();
    await tell({ day: row });
    if (save)
      writeFileSync(join(save, `seed${seed}-day${day}-level${row.level}.json`), JSON.stringify(life.save()));
  }
} catch (error) {
  await tell({ error: String(error) });
  exitCode = 1;
}
await tell({ attempts: life.diary.attempts, accounts: life.books.accounts });
process.exit(exitCode);
