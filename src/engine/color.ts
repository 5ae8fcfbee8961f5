/** "#rrggbb" or, with alpha, "#rrggbbaa". */
export type Color = string;

const names: Record<string, Color> = {
  black: '#000000',
  white: '#ffffff',
  red: '#ff0000',
  green: '#00ff00',
  blue: '#0000ff',
  yellow: '#ffff00',
  gray: '#808080',
  grey: '#808080',
  orange: '#ffa500',
  purple: '#800080',
  cyan: '#00ffff',
  magenta: '#ff00ff',
  brown: '#a52a2a',
  pink: '#ffc0cb',
};

/** Returns an opaque colour; the channels are clamped to 0-255. */
export function rgb(red: number, green: number, blue: number): Color {
  const digits = [red, green, blue].map((part) =>
    Math.min(255, Math.max(0, Math.round(part)))
      .toString(16)
      .padStart(2, '0'),
  );
  return `#${digits.join('')}`;
}

/** Parses a colour name, or short or long hex with optional "#". Returns `undefined` if invalid. */
export function parseColor(text: string): Color | undefined {
  const word = text.trim().toLowerCase();
  if (Object.hasOwn(names, word)) return names[word];
  const digits = word.replace(/^#/, '');
  if (!/^[0-9a-f]+$/.test(digits)) return undefined;
  if (digits.length === 3 || digits.length === 4) return `#${[...digits].map((d) => d + d).join('')}`;
  return digits.length === 6 || digits.length === 8 ? `#${digits}` : undefined;
}
