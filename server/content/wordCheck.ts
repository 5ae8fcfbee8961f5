// The local stand-in for an operator's two text-check services, and the mask that chat applies in any case.

import { refusedWords } from '#server/content/refusedWords';

const refused = new RegExp(refusedWords.join('|'), 'giu');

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
