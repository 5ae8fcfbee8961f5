/** Row types in a skill's detail view. */
export enum EShowSKillAttrType {
  /** A card unlocked by a level. */
  UnLockCard = 1,
  /** A regular upgrade bonus. */
  Normal = 2,
  AddSkillCard = 3,
}
