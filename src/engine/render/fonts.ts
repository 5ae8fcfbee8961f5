import { newCanvas } from '#engine/render/canvas';
import { type TextStyle, textMetrics } from '#engine/widgets/textMetrics';

/** Both languages in one heavy face that every phone has in some form. */
export const FONT =
  '"Noto Sans SC", "Noto Sans CJK SC", "Source Han Sans SC", "PingFang SC", "HarmonyOS Sans SC", "MiSans", "Microsoft YaHei", "Heiti SC", system-ui, sans-serif';

export function fontOf(size: number, weight = 700, family = FONT): string {
  return `${weight} ${size}px ${family}`;
}

export function fontFor({ fontSize, bold, fontFamily }: TextStyle, italic = false): string {
  return (italic ? 'italic ' : '') + fontOf(fontSize, bold ? 800 : 500, familyOf(fontFamily));
}

/** "黑体" only asks for a face without serifs, as the usual one is. */
function familyOf(family = ''): string {
  return !family || family === '黑体' || family === 'sans-serif' ? FONT : `"${family}", ${FONT}`;
}

const SAMPLE = 100;
const widths = new Map<string, Map<string, number>>();

/** Lets the engine measure texts with the fonts of this device. */
export function measureWithFonts(): void {
  const context = newCanvas(1, 1);
  textMetrics.width = (text, style) => {
    const font = fontFor({ ...style, fontSize: SAMPLE });
    let known = widths.get(font);
    if (!known) widths.set(font, (known = new Map()));
    let sum = 0;
    for (const char of text) {
      if (char === '\n') continue;
      let width = known.get(char);
      if (width === undefined) {
        context.font = font;
        known.set(char, (width = context.measureText(char).width));
      }
      sum += width;
    }
    return (sum * style.fontSize) / SAMPLE;
  };
}
