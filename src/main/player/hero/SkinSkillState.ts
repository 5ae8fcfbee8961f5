/** A skin skill in the battle under way; it outlives an interruption in storage. */
export interface SkinSkillState {
  skillId: string;
  /** The battle clock at the last use; 0 before the first. */
  useTime: number;
  /** The skill's numbers; the second is for how many seconds it works. */
  value: number[];
  /** Seconds. */
  cd: number;
}
