import type { World } from '#server/Call';
import { demand, ReplyCode } from '#server/Refusal';

// Clients read most marks and counters from the record, so the guards work on the family's own fields.
// Each takes a last argument `code` for commands whose clients expect a refusal code of their own.

type Fields<Key extends PropertyKey, Value> = { [K in Key]?: Value };

/** Sets a reward's mark, and refuses if it is set already. The mark is `true`, 1 or a time, as clients read it. */
export function claimOnce<Marks, Key extends keyof Marks>(
  marks: Marks,
  key: Key,
  mark: Marks[Key] & (true | number),
  code: number = ReplyCode.UsedUp,
): void {
  demand(!marks[key], code, `This was claimed before (${String(key)})`);
  marks[key] = mark;
}

/** Counts uses up to a limit. The limit is daily if the family's `newDay` resets the counter, and so on. */
export function countUse<Key extends PropertyKey>(
  counters: NoInfer<Fields<Key, number>>,
  key: Key,
  { limit, times = 1 }: { limit: number; times?: number },
  code: number = ReplyCode.UsedUp,
): void {
  if (!Number.isSafeInteger(times) || times < 1) throw new RangeError(`${times} is no number of uses`);
  const used = (counters[key] ?? 0) + times;
  demand(used <= limit, code, `The limit of ${limit} is reached (${String(key)})`);
  counters[key] = used;
}

/** `countUse` for a counter that clients read as attempts left. */
export function spendAttempt<Key extends PropertyKey>(
  counters: NoInfer<Record<Key, number>>,
  key: Key,
  code: number = ReplyCode.UsedUp,
): void {
  demand(counters[key] >= 1, code, `No attempts are left (${String(key)})`);
  counters[key]--;
}

/** Refuses until the moment that the field holds, then moves it `seconds` ahead of now. */
export function coolDown<Key extends PropertyKey>(
  { clock }: World,
  moments: NoInfer<Fields<Key, number>>,
  key: Key,
  seconds: number,
  code: number = ReplyCode.TooSoon,
): void {
  const left = (moments[key] ?? 0) - clock.now;
  demand(left <= 0, code, `Wait ${left} more seconds`);
  moments[key] = clock.now + seconds;
}
