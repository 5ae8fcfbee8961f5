import { PostQueue } from '#main/net/http/PostQueue';

const DOUBLE_TAP_MS = 300;

const lastTaps = new Map<string, number>();

/** Registers a tap on an action that spends. Returns true if it must be ignored: a double tap, or an earlier one's reply is pending. */
export function isRepeatedTap(action: string): boolean {
  const now = performance.now();
  const isPending = PostQueue.postQueue.some(({ cmd }) => /^(equipment|gem)_/.test(String(cmd?.cmd)));
  if (isPending || now - (lastTaps.get(action) ?? -Infinity) < DOUBLE_TAP_MS) return true;
  lastTaps.set(action, now);
  return false;
}
