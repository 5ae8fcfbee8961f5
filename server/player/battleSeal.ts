import { createHash } from 'node:crypto';
import { Refusal } from '#server/Refusal';
import { type Data, id, text, whole } from '#server/shape';

const BROKEN_SEAL = 10;

/** The fields that every battle result carries. */
export const sealedFields = { sData: text(100_000), sTime: whole(), sDE: id, verify: id };

/** Refuses a result whose statistics were changed on the way. */
export function checkSeal(
  { sData, sTime, sDE, verify }: Data<typeof sealedFields>,
  integrityKey: string,
): void {
  const seal = createHash('md5')
    .update(`sData=${sData}&sTime=${sTime}&sDE=${sDE}${integrityKey}`)
    .digest('hex');
  if (seal !== verify) throw new Refusal(BROKEN_SEAL, 'The battle result does not match its seal');
}
