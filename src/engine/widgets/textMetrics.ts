/** What the width of a text depends on. */
export interface TextStyle {
  fontSize: number;
  bold?: boolean;
  fontFamily?: string;
}

/** Widths of the characters from " " to "~" in thousandths of the font size. */
const latin = [
  278, 278, 355, 556, 556, 889, 667, 191, 333, 333, 389, 584, 278, 333, 278, 278, 556, 556, 556, 556, 556,
  556, 556, 556, 556, 556, 278, 278, 584, 584, 584, 556, 1015, 667, 667, 722, 722, 667, 611, 778, 722, 278,
  500, 667, 556, 833, 722, 778, 667, 778, 722, 667, 611, 722, 667, 944, 667, 667, 611, 278, 278, 278, 469,
  556, 333, 556, 556, 500, 556, 556, 278, 556, 556, 222, 222, 500, 222, 833, 556, 556, 556, 556, 333, 500,
  278, 556, 500, 722, 500, 500, 500, 334, 260, 334, 584,
];

/** Measures texts without a screen; the renderer puts the real font's measuring in its place. */
export const textMetrics = {
  width(text: string, style: TextStyle): number {
    let sum = 0;
    for (const char of text) {
      const code = char.codePointAt(0)!;
      if (code < 32) continue;
      sum += code < 127 ? latin[code - 32] : code < 0x2000 ? 600 : 1000;
    }
    return (sum * style.fontSize * (style.bold ? 1.06 : 1)) / 1000;
  },
};

/** Latin words stay whole, every other character may stand alone; closing marks never begin a line. */
const piece = /[\u0021-\u024f]+ *| +|[^\u0021-\u024f ][，。、；：！？）》」』】”’…%]*/gu;

/** The parts of a text between which a line may break. Whatever is wider than a line is cut. */
export function breakable(text: string, style: TextStyle, maxWidth: number): string[] {
  return (text.match(piece) ?? []).flatMap((part) => cut(part, style, maxWidth));
}

function cut(part: string, style: TextStyle, maxWidth: number): string[] {
  if (part.length < 2 || textMetrics.width(part.trimEnd(), style) <= maxWidth) return [part];
  const count = fitting(part, style, maxWidth);
  return [part.slice(0, count), ...cut(part.slice(count), style, maxWidth)];
}

/** The lines of a text that is at most `maxWidth` wide; explicit line breaks stay. */
export function wrapText(text: string, style: TextStyle, maxWidth = Number.POSITIVE_INFINITY): string[] {
  const lines: string[] = [];
  for (const paragraph of text.split('\n')) {
    if (maxWidth === Number.POSITIVE_INFINITY || textMetrics.width(paragraph, style) <= maxWidth) {
      lines.push(paragraph);
      continue;
    }
    let line = '';
    for (const part of breakable(paragraph, style, maxWidth)) {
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

/** How many characters of a part fit; at least one, so that cutting ends. */
function fitting(text: string, style: TextStyle, maxWidth: number): number {
  let count = 0;
  for (const char of text) {
    if (count && textMetrics.width(text.slice(0, count + char.length), style) > maxWidth) break;
    count += char.length;
  }
  return count;
}
