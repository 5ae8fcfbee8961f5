// Lets one monkey loose and sends what it found to the parent process. It needs a process of its own, because the
// headless game replaces the clocks.
import { layouts, watchLayouts } from '#tests/ui/checks/layouts';
import { isScreen } from '#tests/ui/samples';
import { type Finding, Monkey } from './Monkey';
import type { PlayerKind } from './players';

export interface Run {
  findings: Finding[];
  /** The layouts of screens, and whether each was shown. */
  screens: Record<string, boolean>;
}

const [kind, luck, taps] = process.argv.slice(2);
const shown = watchLayouts();
const monkey = await Monkey.start(kind as PlayerKind, Number(luck));
await monkey.play(Number(taps));
const screens = [...layouts].flatMap(([path, layout]) => (isScreen(path, layout) ? path : []));
const run: Run = {
  findings: monkey.findings,
  screens: Object.fromEntries(screens.map((path) => [path, shown.has(path)])),
};
process.send!(run, () => process.exit());
