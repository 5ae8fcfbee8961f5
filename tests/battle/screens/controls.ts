import { vi } from 'vitest';
import { Core } from '#main/core/Core';
import type { Fight } from '#tests/battle/fight';
import { tap } from '#tests/engine/headless';

/** Taps a button and waits out its press animation and its repeat guard. */
export function press(fight: Fight, button: Parameters<typeof tap>[0]): void {
  tap(button);
  fight.run(0.7);
}

/** Returns a list that fills with the toasts shown from now on. */
export function watchToasts(): string[] {
  const toasts: string[] = [];
  vi.spyOn(Core.gui, 'toast').mockImplementation((text) => void toasts.push(String(text)));
  return toasts;
}
