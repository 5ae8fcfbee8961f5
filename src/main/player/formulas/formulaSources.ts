/** What the formulas read of features around the player's record. Each feature puts its own here when it loads. */
export interface FormulaSources {
  /** The rune circle's level. */
  circleLevel(): number | string | undefined;
  /** The glyph slots on the wall. */
  lineup(): Iterable<{ readonly isUnLock: boolean; readonly level: number }> | undefined;
  /** Replaces the player's attack in tests, unless it is 0. */
  testAttack(): number | undefined;
  /** Shows how the combat power changed. */
  showPowerChange(before: number, now: number, change: number): void;
  /** Cards taken in the battle under way, and skills unlocked for it. */
  battleCards(): { readonly taken: readonly number[]; readonly skills: readonly number[] } | undefined;
}

export const formulaSources: Partial<FormulaSources> = {};
