import type { Fight } from '#tests/battle/fight';
import { tap } from '#tests/engine/headless';

/** Taps a button and waits out its press animation and its repeat guard. */
export function press(fight: Fight, button: Parameters<typeof tap>[0]): void {
  tap(button);
  fight.run(0.7);
}
