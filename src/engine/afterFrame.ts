/**
 * Runs work that nobody waits for once the frame is drawn. To start a request or encrypt a long text takes a slow
 * phone about half the time that it has for a frame.
 */
export function afterFrame(work: () => void): void {
  setTimeout(work);
}
