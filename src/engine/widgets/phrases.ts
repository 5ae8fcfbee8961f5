/** Absent in the oldest browsers, which may then break a line within a word. */
const words = 'Segmenter' in Intl ? new Intl.Segmenter('zh', { granularity: 'word' }) : null;

const chinese = /^\p{Script=Han}/u;
/** Matches the words that no dictionary knows. */
let names = /((?!))/u;

/** Keeps these words whole, such as the names of a game's own things. */
export function keepWhole(words: Iterable<string>): void {
  names = new RegExp(`(${[...words].join('|')})`, 'u');
}

/** Single characters that belong to the word before them. The others belong to the one after. */
const trailing = /^[的地得了着过们后前时里中内外上下处到间起吧吗呢]$/u;

/**
 * Joins a text's parts that belong together in Chinese: the characters of a word, a particle and its word, a number
 * and its measure, a value and its change. A part that ends in punctuation or a space stays the end of its phrase.
 */
export function joinPhrases(parts: readonly string[]): string[] {
  const text = parts.join('');
  if (!words || !/\p{Script=Han}/u.test(text)) return [...parts];
  const starts = wordsOf(text, words);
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

/** Returns the words of a text by where they begin. */
function wordsOf(text: string, dictionary: Intl.Segmenter): Map<number, string> {
  const starts = new Map<number, string>();
  let at = 0;
  for (const [i, piece] of text.split(names).entries()) {
    if (i % 2) starts.set(at, piece);
    else for (const { index, segment } of dictionary.segment(piece)) starts.set(at + index, segment);
    at += piece.length;
  }
  return starts;
}

/** `next` is the word that begins here, if one does. */
function belongs(phrase: string, word: string, next: string | undefined): boolean {
  if (/[（《「『【“‘]$/u.test(phrase)) return true;
  if (phrase.endsWith('%')) return next === '概率' || (!!next && trailing.test(next));
  if (!/[\p{Script=Han}\d]$/u.test(phrase)) return false;
  if (!next || next === '+' || next === '-') return true;
  if (!chinese.test(next)) return false;
  if (/(\d|第.)$/u.test(phrase)) return next.length === 1;
  return trailing.test(next) || (word.length === 1 && !trailing.test(word));
}
