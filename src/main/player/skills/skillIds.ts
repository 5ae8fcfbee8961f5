/** The battle skills, in the order in which their scrolls are numbered. */
const ids = [101, 105, 110, 115, 121, 127, 133, 137, 141, 146, 149, 152, 154, 157, 164] as const;

export type SkillId = (typeof ids)[number];

export const skillIds: readonly number[] = ids;

/** The skill of each glyph, in glyph order. Battles identify glyphs by this index. */
export const glyphSkills: readonly number[] = [
  101, 105, 110, 115, 157, 121, 127, 133, 137, 141, 146, 149, 152, 154, 164,
];
