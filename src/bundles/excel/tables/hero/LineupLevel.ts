import { curve, table } from '#bundles/excel/table';
import { glyphCore, lastGlyphLevel } from '#bundles/excel/things/glyphs';
import { glyphSkills } from '#main/player/skills/skillIds';

/** The cores for each level of each glyph; the first level opens it. */
export default table(
  'LineupLevel',
  curve(1, glyphSkills.length, (glyph) => ({
    _id: glyph,
    ...Object.fromEntries(
      curve(1, lastGlyphLevel, (level) => {
        const step = Math.floor((level - 1) / 5);
        return [`consum${level}`, { id: glyphCore(glyph, 4 + step), count: 1 + ((level - 1) % 5) }];
      }),
    ),
  })),
);
