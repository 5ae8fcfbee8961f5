/** Absent in the oldest browsers, which may then break a line within a word. */
const words = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;

const chinese = /^\p{Script=Han}/u;
/** Single characters that belong to the word before them. The others belong to the one after. */
const trailing = /^[的地得了着过们后前时里中内外上下间起吧吗呢]$/u;

/**
 * Joins a text's parts that belong together in Chinese: the characters of a word, a particle and its word, a number
 * and its measure. A part that ends in punctuation or a space stays the end of its phrase.
 */
export function joinPhrases(parts: readonly string[]): string[] {
  const text = parts.join('');
  if (!words || !/\p{Script=Han}/u.test(text)) return [...parts];
  const starts = new Map([...words.segment(text)].map(({ index, segment }) => [index, segment]));
  const phrases: string[] = [];
  let at = 0;
  let word = '';
  for (const part of parts) {
    const last = phrases.at(-1);
    const next = starts.get(at);
    if (last && belongs(last, word, next)) phrases[phrases.length - 1] += part;
    else phrases.push(part);
    if (next) word = next;
    at += part.length;
  }
  return phrases;
}

/** `next` is the word that begins here, if one does. */
function belongs(phrase: string, word: string, next: string | undefined): boolean {
  if (/[（《「『【“‘]$/u.test(phrase)) return true;
  if (!/[\p{Script=Han}\d]$/u.test(phrase)) return false;
  if (!next) return true;
  if (!chinese.test(next)) return false;
  if (/\d$/.test(phrase)) return next.length === 1;
  return trailing.test(next) || (word.length === 1 && !trailing.test(word));
}
