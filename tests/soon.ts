import { vi } from 'vitest';

/** Waits until a check holds, on a busy machine too. */
export const soon = <T>(check: () => T): Promise<T> => vi.waitFor(check, 15_000);
