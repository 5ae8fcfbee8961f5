import type { CodeTexts, TextPair } from '#main/lang/codeTexts/CodeTexts';

const areas: readonly Readonly<Record<string, TextPair>>[] = [];

/** The table of one language: 0 is Chinese, 1 English. */
export function codeTextsOf(column: 0 | 1): CodeTexts {
  const texts = areas.flatMap((area) => Object.entries(area).map(([key, pair]) => [key, pair[column]]));
  return { castle_monster_type: {}, castle_workshop_tips_11: {}, ...Object.fromEntries(texts) };
}
