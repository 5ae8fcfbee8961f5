import { isAwaiting } from '#main/net/spendGuard';

const DOUBLE_TAP_MS = 300;
/** Commands whose replies change what the equipment screens show. */
const CHANGING = /^(equipment_|gem_)/;

const lastTaps = new Map<string, number>();

/**
 * Registers a tap on an equipment screen, and returns true if it must be ignored. Adds a debounce to the
 * spend guard, so that a double tap can't replace a roll that a fast reply has only just shown.
 */
export function isRepeatedTap(action: string): boolean {
  const now = performance.now();
  if (isAwaiting(CHANGING) || now - (lastTaps.get(action) ?? -Infinity) < DOUBLE_TAP_MS) return true;
  lastTaps.set(action, now);
  return false;
}
