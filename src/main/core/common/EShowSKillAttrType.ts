/** Kinds of lines in a skill's details. */
export enum EShowSKillAttrType {
  /** A card that a level unlocks. */
  UnLockCard = 1,
  /** What an upgrade brings. */
  Normal = 2,
  AddSkillCard = 3,
}
