/** What SQLite's error codes mean to an operator, by how they begin. */
const meanings = Object.entries({
  SQLITE_FULL: "The game server's disk is full, so nothing can be saved",
  SQLITE_IOERR: "The game server's disk can't be read or written",
  SQLITE_CORRUPT: "The game server's records are damaged on the disk",
});

export function meaningOf(error: unknown): string | undefined {
  const { code = '' } = error as NodeJS.ErrnoException;
  return meanings.find(([beginning]) => code.startsWith(beginning))?.[1];
}

/** Thrown when the disk fails the records. Nothing was changed, and the message may be shown to players. */
export class DiskFault extends Error {
  isLogged = false;
}

/** Logs an error. A fault of the disk makes every command fail, so it is named once, in a single line. */
export function logFailure(what: string, error: unknown): void {
  if (!(error instanceof DiskFault)) {
    console.error(`${what}:`, error);
  } else if (!error.isLogged) {
    console.error(error.message);
    error.isLogged = true;
  }
}
