/** How a player stands at the end of a day. */
export interface DayRow {
  day: number;
  /** The highest campaign level passed. */
  level: number;
  power: number;
  stamina: number;
  /** Today's battles of all modes. */
  battles: number;
  /** Today's minutes of play. */
  minutes: number;
  /** The share of levels so far that were won at the first attempt. */
  firstWins: number;
}
