/*
 * Recomputes the MD5 digest of a battle's statistics with the integrity key and throws a Refusal
 * unless it equals `verify`.
 */
import { createHash } from 'node:crypto';
import type { Data } from '#main/net/shape';
import type { sealedFields } from '#main/net/sharedFields';
import { Refusal } from '#server/Refusal';

const BROKEN_SEAL = 10;

/** Refuses a result whose statistics don't match their signature. */
export function checkSeal(
  { sData, sTime, sDE, verify }: Data<typeof sealedFields>,
  integrityKey: string,
): void {
  // Field names, order and separators are all part of the digest, so changing any makes otherwise
  // valid results fail.
  const seal = createHash('md5')
    .update(`sData=${sData}&sTime=${sTime}&sDE=${sDE}${integrityKey}`)
    .digest('hex');
  if (seal !== verify) throw new Refusal(BROKEN_SEAL, 'The battle result does not match its seal');
}
