/** One line of a skill's detail view: its caption and the field of the skill model that holds the value. */
export interface SkillAttributeName {
  des: string;
  attr: string;
}

/** The texts set from code, in one language. Most are strings; a few are lists or maps. */
export interface CodeTexts {
  [skill: `skillAttributesName_${number}`]: readonly SkillAttributeName[];
  /** Name suffix by monster type. */
  castle_monster_type: Readonly<Record<string, string>>;
  /** Workshop name by workshop type. */
  castle_workshop_tips_11: Readonly<Record<string, string>>;
  [key: string]: string | readonly SkillAttributeName[] | Readonly<Record<string, string>>;
}

/** Chinese and English. */
export type TextPair = readonly [cn: string, en: string];
