export const lastGlyphLevel = 15;

export const coreQualities = [4, 5, 6, 7];

/** The item that upgrades a glyph. Five cores combine into one of the next quality. */
export const glyphCore = (glyph: number, quality: number): string => `glyph${glyph}0${quality - 3}`;
