import type { Change } from '#server/store/Store';

/** A headless game between two sessions. */
export interface SavedGame {
  /** The server's time, in seconds. */
  now: number;
  /** All records of the server. */
  records: readonly Change[];
  /** The device's storage. */
  device: readonly (readonly [key: string, value: string])[];
}
