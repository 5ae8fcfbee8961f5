type LaunchOptions = { query?: Record<string, string | undefined> } | undefined;

/** The services of the mini-game runtime that the community features use. */
interface MiniGame {
  getLaunchOptionsSync?(): LaunchOptions;
  getEnterOptionsSync?(): LaunchOptions;
  onShow?(listener: () => void): void;
}

/** Returns undefined outside the mini game. */
export const miniGame = (): MiniGame | undefined => (globalThis as { wx?: MiniGame }).wx;
