/** The fifteen battle skills, in the order in which their scrolls are numbered. */
export const skillIds = [101, 105, 110, 115, 121, 127, 133, 137, 141, 146, 149, 152, 154, 157, 164] as const;

/** The item that raises a skill's permanent level. */
export const scrollOf = (skill: number): string =>
  String(90001 + skillIds.indexOf(skill as (typeof skillIds)[number]));
