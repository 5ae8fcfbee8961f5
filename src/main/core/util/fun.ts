export const fun = {
  /** Calls back once after so many seconds of real time. */
  delay(callback: () => void, seconds: number): void {
    setTimeout(callback, seconds * 1000);
  },
};
