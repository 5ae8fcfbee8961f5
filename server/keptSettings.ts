import { randomBytes } from 'node:crypto';
import type { Batch } from '#server/store/Batch';
import { collection } from '#server/store/collection';

/** Settings chosen at the first start and stored with the records. */
interface KeptSettings {
  /** Persisted so that battles begun before a restart still verify. */
  integrityKey: string;
  /**
   * Offset from UTC in hours. Persisted because a change of the machine's zone would reset the daily limits.
   */
  timeZone: number;
}

const settings = collection<KeptSettings>('settings', {
  isSound: ({ integrityKey, timeZone }) => typeof integrityKey === 'string' && Number.isFinite(timeZone),
});

export function keptSettings(batch: Batch): KeptSettings {
  const drafts = batch.of(settings);
  const kept =
    drafts.get('server') ??
    drafts.put('server', {
      integrityKey: randomBytes(16).toString('hex'),
      timeZone: -new Date().getTimezoneOffset() / 60,
    });
  batch.commit();
  return kept;
}
