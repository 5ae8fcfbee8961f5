import { PostQueue } from '#main/net/http/PostQueue';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const DOUBLE_TAP_MS = 300;
/** Commands whose replies change what the equipment screens show. */
const CHANGING = /^(equipment_|gem_)/;

const lastTaps = new Map<string, number>();

/**
 * Registers a tap on an action that spends. Returns true if it must be ignored: it is a double tap, or the
 * screen doesn't show the result of an earlier one yet.
 */
export function isRepeatedTap(action: string): boolean {
  const now = performance.now();
  if (isScreenBehind() || now - (lastTaps.get(action) ?? -Infinity) < DOUBLE_TAP_MS) return true;
  lastTaps.set(action, now);
  return false;
}

/** A reply is on its way, or was lost and the record is about to be fetched again. */
function isScreenBehind(): boolean {
  return (
    UIMgrCmpt.Instance.isRecordStale || PostQueue.postQueue.some(({ cmd }) => CHANGING.test(String(cmd?.cmd)))
  );
}
