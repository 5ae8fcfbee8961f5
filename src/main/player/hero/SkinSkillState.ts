/** A skin skill's state in the current battle. Persisted so that it survives an interruption. */
export interface SkinSkillState {
  skillId: string;
  /** The battle clock at the last use; 0 before the first. */
  useTime: number;
  /** The skill's values; the second is its duration in seconds. */
  value: number[];
  /** Seconds. */
  cd: number;
}
