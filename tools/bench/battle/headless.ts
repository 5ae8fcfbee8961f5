// Makes the measurement that its argument names and sends the result to the parent process. It needs a process of
// its own, because the headless game replaces the clocks.
import { measureHits } from './measureHits';
import { measureLeaks } from './measureLeaks';
import { measurePace } from './measurePace';

const measurements = { pace: measurePace, leaks: measureLeaks, hits: measureHits };

export type Measurements = typeof measurements;

const figures = await measurements[process.argv[2] as keyof Measurements]();
process.send!(figures, () => process.exit());
