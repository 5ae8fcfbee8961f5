import type { Call, World } from '#server/Call';
import { demand, ReplyCode } from '#server/Refusal';

// Clients read most flags and counters from the record, so the guards operate on the family's own fields.
// Each takes an optional last argument `code`, for commands whose clients expect a specific refusal code.

type Fields<Key extends PropertyKey, Value> = { [K in Key]?: Value };

/** Refuses players who haven't passed the campaign level that opens a feature. */
export function demandLevel(
  { player }: Pick<Call, 'player'>,
  level: number,
  code: number = ReplyCode.Locked,
): void {
  demand(player.character.global.max_level >= level, code, `Pass level ${level} first`);
}

/**
 * Marks a reward as claimed, or refuses if it already is. The mark is `true`, 1 or a time, whichever clients
 * expect.
 */
export function claimOnce<Marks, Key extends keyof Marks>(
  marks: Marks,
  key: Key,
  mark: Marks[Key] & (true | number),
  code: number = ReplyCode.UsedUp,
): void {
  demand(!marks[key], code, `This was claimed before (${String(key)})`);
  marks[key] = mark;
}

/**
 * Counts uses up to a limit. To make the limit daily or weekly, reset the counter in `newDay` or `newWeek`.
 */
export function countUse<Key extends PropertyKey>(
  counters: NoInfer<Fields<Key, number>>,
  key: Key,
  { limit, times = 1 }: { limit: number; times?: number },
  code: number = ReplyCode.UsedUp,
): void {
  if (!Number.isSafeInteger(times) || times < 1) throw new RangeError(`Invalid number of uses: ${times}`);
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

/** Refuses until the time stored in the field, then sets it to `seconds` from now. */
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
