/**
 * Thrown for a stored record that can't be read. It is never treated as missing, and so never overwritten.
 */
export class DamagedRecord extends Error {
  constructor(collection: string, id: string, cause: unknown) {
    super(`The record ${JSON.stringify(id)} of "${collection}" is damaged`, { cause });
  }
}

/** Returns the result of `read`, or logs a damaged record and returns `undefined`. */
export function unlessDamaged<T>(read: () => T): T | undefined {
  try {
    return read();
  } catch (error) {
    if (!(error instanceof DamagedRecord)) throw error;
    console.warn(`${error.message}:`, error.cause);
    return undefined;
  }
}
