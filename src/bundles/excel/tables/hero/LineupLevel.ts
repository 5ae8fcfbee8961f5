import { type ColumnsOf, curve, numbered, table } from '#bundles/excel/table';
import { glyphCore, lastGlyphLevel } from '#bundles/excel/things/glyphs';
import { glyphSkills } from '#main/player/skills/skillIds';

/**
 * Cores needed for each level of each glyph. The first level unlocks it. The core's quality rises every five
 * levels, and again for the last.
 */
const lineupLevelTable = table(
  'LineupLevel',
  curve(1, glyphSkills.length, (glyph) => ({
    _id: glyph,
    ...numbered(
      'consum',
      curve(1, lastGlyphLevel, (level) => {
        if (level === lastGlyphLevel) return { id: glyphCore(glyph, 7), count: 1 };
        const step = Math.floor((level - 1) / 5);
        return { id: glyphCore(glyph, 4 + step), count: 1 + ((level - 1) % 5) };
      }),
    ),
  })),
);

export default lineupLevelTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    LineupLevel: ColumnsOf<typeof lineupLevelTable>;
  }
}
