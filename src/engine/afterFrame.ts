/**
 * Runs work that nobody waits for, such as encrypting a long text, once the frame is drawn. It still holds up the
 * next frame if it takes long.
 */
export function afterFrame(work: () => void): void {
  setTimeout(work);
}
