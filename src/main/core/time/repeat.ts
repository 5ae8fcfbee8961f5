/**
 * Calls a function at fixed intervals of real time, whatever the game's speed. In Node, the timer doesn't
 * keep a tool alive that merely imports the caller's module.
 */
export function repeat(milliseconds: number, run: () => void): void {
  const timer: unknown = setInterval(run, milliseconds);
  (timer as { unref?(): void }).unref?.();
}
