/** An announcement as the server sends it; times in seconds. */
export interface Notice {
  id: number;
  title: string;
  text?: string;
  time?: number;
  expiredTime?: number;
  english?: { title: string; text: string };
  /** A standing notice waits behind the button instead of opening at every login. */
  isQuiet?: boolean;
}
