export const lastGlyphLevel = 15;

/** The item that raises a glyph; better cores for every five levels. */
export const glyphCore = (glyph: number, quality: number): string => `glyph${glyph}0${quality - 3}`;
