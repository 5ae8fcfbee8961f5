/** An announcement as the server sends it; times in seconds. */
export interface Notice {
  id: number;
  title: string;
  text?: string;
  time?: number;
  expiredTime?: number;
  english?: { title: string; text: string };
  /** A quiet notice doesn't open automatically at login, only from the notice button. */
  isQuiet?: boolean;
}
