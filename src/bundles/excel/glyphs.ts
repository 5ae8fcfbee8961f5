/** The skill of each glyph, from the first on. Battles know the glyphs by these places. */
export const glyphSkills = [101, 105, 110, 115, 157, 121, 127, 133, 137, 141, 146, 149, 152, 154, 164];

export const lastGlyphLevel = 15;

/** The item that raises a glyph; better cores for every five levels. */
export const glyphCore = (glyph: number, quality: number): string => `glyph${glyph}0${quality - 3}`;
