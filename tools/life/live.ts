// Plays one life and reports it to the parent process. It needs a process of its own, because the headless game
// replaces the clocks.
import { Life } from './Life';
import type { LifeNews } from './LifeNews';

const tell = (news: LifeNews) => new Promise((done) => process.send!(news, done));

const [seed, days, trace] = process.argv.slice(2).map(Number);
const life = await Life.begin(seed);
if (trace) life.onTap = (tap) => void tell({ tap });
let exitCode = 0;
try {
  for (let day = 1; day <= days && !life.isComplete; day++) await tell({ day: await life.playDay() });
} catch (error) {
  await tell({ error: String(error) });
  exitCode = 1;
}
await tell({ attempts: life.diary.attempts, accounts: life.books.accounts });
process.exit(exitCode);
