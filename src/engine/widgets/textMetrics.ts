import { joinPhrases } from '#engine/widgets/phrases';

/** The style fields that affect text width. */
export interface TextStyle {
  fontSize: number;
  bold?: boolean;
  fontFamily?: string;
}

/** Widths of the characters from " " to "~" in the game's Latin font, in thousandths of the font size. */
const latin = [
  188, 287, 460, 833, 531, 798, 667, 301, 430, 422, 557, 602, 305, 525, 229, 573, 639, 406, 525, 528, 598,
  524, 575, 500, 570, 565, 277, 277, 484, 580, 450, 584, 867, 655, 594, 561, 616, 493, 472, 621, 644, 429,
  462, 620, 435, 907, 648, 696, 570, 706, 590, 531, 502, 628, 661, 953, 683, 615, 563, 385, 587, 385, 687,
  636, 350, 517, 520, 424, 565, 486, 375, 516, 501, 273, 271, 531, 272, 788, 551, 513, 555, 511, 396, 450,
  368, 544, 521, 752, 557, 537, 454, 362, 628, 362, 459,
];

/** Widths of other symbols in that font. Chinese characters and punctuation are square. */
const marks: Readonly<Record<string, number>> = {
  '\u00a0': 188,
  '\u200a': 63,
  '·': 309,
  '×': 610,
  '–': 469,
  '—': 789,
  '‘': 341,
  '’': 314,
  '“': 564,
  '”': 530,
  '…': 909,
  '•': 357,
  '¥': 659,
};

/**
 * Measures text headless, matching the game's fonts. The renderer replaces it with the browser's measurement.
 */
export const textMetrics = {
  width(text: string, style: TextStyle): number {
    let sum = 0;
    for (const char of text) {
      const code = char.codePointAt(0)!;
      if (code < 32) continue;
      sum += code < 127 ? latin[code - 32] : (marks[char] ?? (code < 0x2000 ? 600 : 1000));
    }
    return (sum * style.fontSize) / 1000;
  },
};

/**
 * Latin words stay whole, with a picture before them (an em space); a line can break at any other character, but
 * never before closing punctuation.
 */
const piece =
  /\u2003?[\u0021-\u024f]+[，。、；：！？）》」』】”’…]* *| +|[^\u0021-\u024f ][，。、；：！？）》」』】”’…%]*/gu;

/** Returns what of `next` has to stay on the line of `part`: closing punctuation, or the phrase that `part` begins. */
export function continuation(part: string, next: string, inPhrases: boolean): string {
  const [closing] = /^[,.;:!?)%，。、；：！？）》」』】”’…]*/.exec(next)!;
  if (!inPhrases) return closing;
  const [phrase = ''] = partsOf(part + next, true);
  return phrase.slice(part.length);
}

/** The phrases of recent texts, because finding the best width wraps a text several times. */
const recent = new Map<string, string[]>();
const MOST_RECENT = 200;

/** Splits a text at its line break opportunities; with `inPhrases` only between Chinese phrases. */
function partsOf(text: string, inPhrases: boolean): string[] {
  const known = inPhrases && recent.get(text);
  if (known) return known;
  const parts = text.match(piece) ?? [];
  if (!inPhrases) return parts;
  const phrases = joinPhrases(parts);
  if (recent.size === MOST_RECENT) recent.clear();
  recent.set(text, phrases);
  return phrases;
}

/** Returns the width of the widest part without a line break opportunity. */
export const widestPart = (text: string, style: TextStyle, inPhrases = false): number =>
  Math.max(0, ...partsOf(text, inPhrases).map((part) => textMetrics.width(part.trimEnd(), style)));

/** Splits a text as `partsOf` does. Parts wider than a line are split further. */
export function breakable(text: string, style: TextStyle, maxWidth: number, inPhrases = false): string[] {
  return partsOf(text, inPhrases).flatMap((part) => cut(part, style, maxWidth));
}

function cut(part: string, style: TextStyle, maxWidth: number): string[] {
  if (part.length < 2 || textMetrics.width(part.trimEnd(), style) <= maxWidth) return [part];
  const count = fitting(part, style, maxWidth);
  return [part.slice(0, count), ...cut(part.slice(count), style, maxWidth)];
}

/** Wraps a text to `maxWidth`, keeping explicit line breaks. */
export function wrapText(
  text: string,
  style: TextStyle,
  maxWidth = Number.POSITIVE_INFINITY,
  inPhrases = false,
): string[] {
  const lines: string[] = [];
  for (const paragraph of text.split('\n')) {
    if (maxWidth === Number.POSITIVE_INFINITY || textMetrics.width(paragraph, style) <= maxWidth) {
      lines.push(paragraph);
      continue;
    }
    let line = '';
    for (const part of breakable(paragraph, style, maxWidth, inPhrases)) {
      if (!line || textMetrics.width((line + part).trimEnd(), style) <= maxWidth) line += part;
      else {
        lines.push(line.trimEnd());
        line = part;
      }
    }
    lines.push(line.trimEnd());
  }
  return lines;
}

/**
 * Wraps a centred text into lines of about the same length, so that no single character is left for the last one.
 * It takes no more lines than at `maxWidth`, and breaks them between phrases if that is possible. With
 * `keepsPhrases` it breaks them only there, even if that takes another line, unless a phrase is wider than a line.
 */
export function wrapEvenly<Line>(
  wrap: (width: number, inPhrases: boolean) => Line[],
  text: string,
  style: TextStyle,
  maxWidth: number,
  keepsPhrases = false,
): Line[] {
  const isPhrased = keepsPhrases && widestPart(text, style, true) <= maxWidth;
  const lines = wrap(maxWidth, isPhrased);
  if (lines.length < 2) return lines;
  const evenWidth = textMetrics.width(text, style) / lines.length;
  for (const inPhrases of isPhrased ? [true] : [true, false]) {
    const least = Math.max(widestPart(text, style, inPhrases), evenWidth);
    for (let width = least; width < maxWidth; width *= 1.08) {
      const even = wrap(width, inPhrases);
      if (even.length <= lines.length) return even;
    }
  }
  return lines;
}

/** Returns how many characters fit; at least one, so splitting terminates. */
function fitting(text: string, style: TextStyle, maxWidth: number): number {
  let count = 0;
  for (const char of text) {
    if (count && textMetrics.width(text.slice(0, count + char.length), style) > maxWidth) break;
    count += char.length;
  }
  return count;
}
