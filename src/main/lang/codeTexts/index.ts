/*
 * Merges the areas' Chinese and English pairs into one flat table per language. `codeTextsOf`
 * picks the same column from every pair, so both languages end up with the same keys. The key
 * types come from the same objects, and declaration merging passes them on to `CodeTextKey`.
 */
import { battle } from '#main/lang/codeTexts/battle';
import type { CodeTexts, TextPair } from '#main/lang/codeTexts/CodeTexts';
import { castle } from '#main/lang/codeTexts/castle';
import { common } from '#main/lang/codeTexts/common';
import { equip } from '#main/lang/codeTexts/equip';
import { guide } from '#main/lang/codeTexts/guide';
import { numbered } from '#main/lang/codeTexts/numbered';
import { player } from '#main/lang/codeTexts/player';
import { skillAttributes } from '#main/lang/codeTexts/skillAttributes';

/**
 * For a key in two areas the later spread wins without an error, so `guide` overrides the rest.
 */
const areas = { ...common, ...battle, ...castle, ...equip, ...player, ...guide };

/** Valid indices for `textByIndex`. */
export type TextNumber = keyof typeof numbered;

declare module '#main/lang/TextKey' {
  interface CodeTextKeys {
    shared: keyof typeof areas;
    numbered: `tranLabel${TextNumber}`;
  }
}

/** Builds the table for one language: column 0 is Chinese, 1 English. */
export function codeTextsOf(column: 0 | 1): CodeTexts {
  // With column 1, `2: ['（精英）', ' (Elite)']` becomes `2: ' (Elite)'`.
  const pick = (texts: Record<string, TextPair>, prefix = '') =>
    Object.fromEntries(Object.entries(texts).map(([key, pair]) => [prefix + key, pair[column]]));
  return {
    ...pick(areas),
    ...skillAttributes(column),
    castle_monster_type: pick({ 1: ['', ''], 2: ['（精英）', ' (Elite)'], 3: ['（首领）', ' (Boss)'] }),
    castle_workshop_tips_11: pick({ 1: ['炼金工坊', 'Alchemy Workshop'], 2: ['宝石工坊', 'Gem Workshop'] }),
    ...pick(numbered, 'tranLabel'),
  };
}
