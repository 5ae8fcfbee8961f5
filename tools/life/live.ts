// Plays one life and sends each day to the parent process. It needs a process of its own, because the headless
// game replaces the clocks.
import { Life } from './Life';

const [seed, days, trace] = process.argv.slice(2).map(Number);
try {
  const life = await Life.begin(seed);
  if (trace) life.onTap = (tap) => process.send!({ tap });
  for (let day = 1; day <= days; day++) process.send!(await life.playDay());
  process.exit();
} catch (error) {
  process.send!({ error: String(error) }, () => process.exit(1));
}
