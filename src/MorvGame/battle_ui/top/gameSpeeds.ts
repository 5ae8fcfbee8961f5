/** What decides the speeds that a player may use. */
export interface SpeedRights {
  readonly hasMonthCard: boolean;
  /** The level has been passed before. */
  readonly isReplay: boolean;
}

export function startingSpeed({ hasMonthCard, isReplay }: SpeedRights): number {
  if (hasMonthCard) return 2;
  return isReplay ? 1.5 : 1;
}

/** Returns the speed after a tap on the speed button, or undefined if it needs the month card. */
export function nextSpeed(speed: number, { hasMonthCard, isReplay }: SpeedRights): number | undefined {
  if (speed >= 2) return 1;
  if (speed < 1.5) return hasMonthCard || isReplay ? 1.5 : undefined;
  if (hasMonthCard) return 2;
  return isReplay ? undefined : 1;
}
