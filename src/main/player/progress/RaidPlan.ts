/** Keys of the plans chosen for team raids, in the record's `global.TeamRaid`. */
export enum RaidPlan {
  Equipment = 1,
  Lineup = 2,
  /** The rune circle follows this plan too. */
  Skin = 3,
}
