import { vi } from 'vitest';

/** Waits until a check passes, with a timeout long enough for a busy machine. */
export const soon = <T>(check: () => T): Promise<T> => vi.waitFor(check, 15_000);
