/** Codes for malformed requests, unknown commands and server errors. Game rules never return these. */
const FAULTS: readonly unknown[] = [400, 404, 500];

export const isFault = (code: unknown): boolean => FAULTS.includes(code);

/** Logs why the server rejected a command. Codes that indicate a bug are logged as errors. */
export function noteRefusal(cmd: string, code: unknown, reason: unknown = ''): void {
  if (isFault(code)) console.error(`${cmd} failed with ${code}: ${reason}`);
  else console.log(cmd, code, reason);
}
