/*
 * Builds one glyph row for each skill in glyphSkills, with a frame, a text and a value per glyph
 * level that starts at 8 and rises by 4.
 */
import { type ColumnsOf, curve, numbered, table, text } from '#bundles/excel/table';
import { lastGlyphLevel } from '#bundles/excel/things/glyphs';
import { skillName } from '#bundles/excel/world/skillNames';
import { glyphSkills } from '#main/player/skills/skillIds';

/** Glyph frames: for single-target, area and control skills. */
const frames: Readonly<Record<number, number>> = {
  101: 1,
  115: 1,
  127: 1,
  133: 1,
  141: 1,
  105: 2,
  146: 2,
  152: 2,
  154: 2,
  164: 2,
};

/**
 * A skill missing from frames gets frame 3, the one for control skills, so a new single-target or
 * area skill needs an entry there.
 */
const lineupTable = table(
  'Lineup',
  glyphSkills.map((skill, i) => {
    // Only the skill's name is filled in below; {X} stays in the text as a placeholder.
    const { cn, en } = skillName(skill);
    return {
      _id: i + 1,
      skillID: skill,
      type: frames[skill] ?? 3,
      name: text(cn, en),
      // The value brings its own sign.
      desc: text(`开局习得${cn}，伤害{X}%`, `Start with ${en}: {X}% damage`),
      ...numbered(
        'value',
        curve(1, lastGlyphLevel, (level) => 4 + 4 * level),
      ),
    };
  }),
);

export default lineupTable;

declare module '#main/tables/store/Tables' {
  interface Tables {
    Lineup: ColumnsOf<typeof lineupTable>;
  }
}
