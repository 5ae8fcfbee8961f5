/** Thrown for a stored record that can't be read. It is never taken for a missing one, or overwritten as such. */
export class DamagedRecord extends Error {
  constructor(collection: string, id: string, cause: unknown) {
    super(`The record ${JSON.stringify(id)} of "${collection}" is damaged`, { cause });
  }
}

/** Returns what `read` returns, or `undefined` after logging a damaged record. */
export function unlessDamaged<T>(read: () => T): T | undefined {
  try {
    return read();
  } catch (error) {
    if (!(error instanceof DamagedRecord)) throw error;
    console.warn(`${error.message}:`, error.cause);
    return undefined;
  }
}
