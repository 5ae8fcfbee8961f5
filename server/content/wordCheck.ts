// The checks of what players write, and the local stand-in for an operator's two text-check services.

import { refusedWords } from '#server/content/refusedWords';

const refused = new RegExp(refusedWords.join('|'), 'giu');

/** Drops what a reader doesn't notice: case, width and invisible characters. */
export const visible = (text: string): string =>
  text
    .normalize('NFKC')
    .toLowerCase()
    .replace(/[\p{Cf}\p{Default_Ignorable_Code_Point}]/gu, '');

export function hasRefusedWord(text: string): boolean {
  const words = visible(text);
  return refusedWords.some((word) => words.includes(word));
}

/** Matched as a whole, since many emoji hold invisible letters. */
// biome-ignore lint/complexity/useRegexLiterals: the compiler refuses this flag in a literal
const emoji = new RegExp('\\p{RGI_Emoji}', 'gv');

/**
 * Whether every letter of a name is seen where it stands. An invisible one could copy another player's name,
 * and a mark without a letter, a pile of marks or a change of direction would spoil the line around it.
 */
export const isLegible = (name: string): boolean =>
  !/(^|\s)\p{M}|\p{M}{5}|[\p{Cf}\p{Zl}\p{Zp}\p{Default_Ignorable_Code_Point}\u2800]/u.test(
    name.replace(emoji, '*'),
  );

export const maskRefusedWords = (text: string): string =>
  text.replace(refused, (word) => '*'.repeat(word.length));

/** The reply to "/DirtyWords". */
export function dirtyWordsReply(words: string) {
  const replace_string = maskRefusedWords(words);
  const enumRailDirtyWordsType = `kRailDirtyWordsType${replace_string === words ? 'Normal' : 'Sensitive'}`;
  return { code: 100, message: '', data: { enumRailDirtyWordsType, replace_string } };
}

/** The reply to "/content-moderation". */
export function moderationReply(text: string) {
  const replace_text = maskRefusedWords(text);
  return replace_text === text ? { ok: true } : { ok: false, action: 'replace', replace_text };
}
