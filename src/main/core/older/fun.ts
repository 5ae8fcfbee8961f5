export const fun = {
  /** Runs the callback once after a delay in real-time seconds. */
  delay(callback: () => void, seconds: number): void {
    setTimeout(callback, seconds * 1000);
  },
};
