/** The fifteen battle skills, in the order in which their scrolls are numbered. */
export const skillIds: readonly number[] = [
  101, 105, 110, 115, 121, 127, 133, 137, 141, 146, 149, 152, 154, 157, 164,
];

/** The item that raises a skill's permanent level. */
export const scrollOf = (skill: number): string => String(90001 + skillIds.indexOf(skill));

/** The item that opens into a random skill's scroll. */
export const anyScroll = '90000';
