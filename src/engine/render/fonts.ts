import * as chinese from 'virtual:font-cuts';
import latin from '@fontsource/lilita-one/files/lilita-one-latin-400-normal.woff2?url';
import { newCanvas } from '#engine/render/canvas';
import { type TextStyle, textMetrics } from '#engine/widgets/textMetrics';

/** Fallback fonts for typed characters that the game's fonts lack. */
const SYSTEM_FONTS =
  '"Noto Sans SC", "Noto Sans CJK SC", "PingFang SC", "HarmonyOS Sans SC", "MiSans", "Microsoft YaHei", system-ui, sans-serif';

export const FONT = `GameLatin, GameChinese, GameChineseRest, ${SYSTEM_FONTS}`;

export function fontOf(size: number, weight = 700, family = FONT): string {
  return `${weight} ${size}px ${family}`;
}

export function fontFor({ fontSize, bold, fontFamily }: TextStyle, italic = false): string {
  return (italic ? 'italic ' : '') + fontOf(fontSize, bold ? 800 : 500, familyOf(fontFamily));
}

/** "黑体" just means sans-serif, so it maps to the game's font. */
function familyOf(family = ''): string {
  return !family || family === '黑体' || family === 'sans-serif' ? FONT : `"${family}", ${FONT}`;
}

const SAMPLE = 100;
const widths = new Map<string, Map<string, number>>();

/** Loads the fonts needed up to the login screen. Don't measure text before this resolves. */
export async function loadFirstFonts(): Promise<void> {
  await Promise.all([load('GameLatin', latin), load('GameChinese', chinese.first)]);
}

/** Loads the characters that only show after the login. */
export function loadOtherFonts(): Promise<void> {
  return load('GameChineseRest', chinese.rest);
}

/** Each font has one heavy face, registered for all weights so browsers don't synthesise bold. */
async function load(family: string, address: string): Promise<void> {
  document.fonts.add(await new FontFace(family, `url("${address}")`, { weight: '100 900' }).load());
  widths.clear();
}

/** Makes the engine measure text with the real fonts. */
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
