/** Codes for a request that the server can't read, doesn't know or broke on. No rule of the game answers them. */
const FAULTS: readonly unknown[] = [400, 404, 500];

/** Writes down why the server refused; a fault of the program is an error. */
export function noteRefusal(cmd: string, code: unknown, reason: unknown = ''): void {
  if (FAULTS.includes(code)) console.error(`${cmd} failed with ${code}: ${reason}`);
  else console.log(cmd, code, reason);
}
