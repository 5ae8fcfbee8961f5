import { MINUTE } from '#main/core/time/seconds';

/** Lengths of time, in seconds. */
export const HOUR = 60 * MINUTE;
