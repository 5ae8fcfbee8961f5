/** What the parent process asks of a life. */
export interface LifeSettings {
  seed: number;
  /** The last day to play. */
  days: number;
  spendsCards: boolean;
  /** The file of a saved life. */
  from?: string;
  /** The folder to which each day is saved. */
  save?: string;
  trace: boolean;
}
