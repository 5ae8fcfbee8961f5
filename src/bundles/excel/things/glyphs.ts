export const lastGlyphLevel = 15;

/** The item that upgrades a glyph. Its quality rises every five levels. */
export const glyphCore = (glyph: number, quality: number): string => `glyph${glyph}0${quality - 3}`;
