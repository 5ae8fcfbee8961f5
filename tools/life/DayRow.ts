/** How a player stands at the end of a day. */
export interface DayRow {
  day: number;
  /** The highest campaign level passed. */
  level: number;
  power: number;
  stamina: number;
}
