import { randomBytes } from 'node:crypto';
import type { Batch } from '#server/store/Batch';
import { collection } from '#server/store/collection';

/** What is chosen at the first start and then stays with the records. */
interface KeptSettings {
  /** Battles that began before a restart are sealed with it. */
  integrityKey: string;
  /** Hours from universal time. Following the machine's zone would start the day, and its limits, again. */
  timeZone: number;
}

const settings = collection<KeptSettings>('settings');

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
