// Plays one life and reports it to the parent process. It needs a process of its own, because the headless game
// replaces the clocks.
import { Life } from './Life';
import type { LifeNews } from './LifeNews';

const tell = (news: LifeNews) => new Promise((done) => process.send!(news, done));

const [seed, days, trace] = process.argv.slice(2).map(Number);
try {
  const life = await Life.begin(seed);
  if (trace) life.onTap = (tap) => void tell({ tap });
  for (let day = 1; day <= days && !life.isComplete; day++) await tell({ day: await life.playDay() });
  await tell({ attempts: life.diary.attempts, accounts: life.books.accounts });
  process.exit();
} catch (error) {
  await tell({ error: String(error) });
  process.exit(1);
}
