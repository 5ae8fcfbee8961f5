/** What a hero skill screen describes. */
export enum HeroSkillInfoType {
  normal,
  talent,
  skill,
  wife,
}
