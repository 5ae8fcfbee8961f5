// Makes the measurement that its argument names and sends the result to the parent process. It needs a process of
// its own, because the headless game replaces the clocks.

import { measureStrength } from '../../life/measureStrength';
import { measureLevel } from '../balance/playLevel';
import { measureMode } from '../balance/playModes';
import { liveTo, measureNewcomer } from '../balance/playNewcomer';
import { measureRaid } from '../balance/playRaid';
import { measureSkills, measureUltimates } from '../balance/skillDamage';
import { measureBag } from '../measureBag';
import { measureHits } from './measureHits';
import { measureLeaks } from './measureLeaks';
import { measurePace } from './measurePace';

const measurements = {
  pace: measurePace,
  leaks: measureLeaks,
  hits: measureHits,
  level: measureLevel,
  live: liveTo,
  newcomer: measureNewcomer,
  mode: measureMode,
  raid: measureRaid,
  skills: measureSkills,
  ultimates: measureUltimates,
  bag: measureBag,
  strength: measureStrength,
};

export type Measurements = typeof measurements;

const [name, args] = process.argv.slice(2);
const figures = await Reflect.apply(measurements[name as keyof Measurements], undefined, JSON.parse(args));
process.send!(figures, () => process.exit());
