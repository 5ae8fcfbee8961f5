import { OUTLINE } from '#engine/Picture';

/** "#rrggbb" colours by slot name. */
export type Palette = Readonly<Record<string, string>>;

/** Slots that every palette has unless it overrides them. */
const COMMON: Palette = {
  ink: OUTLINE,
  white: '#ffffff',
  bone: '#fff3d9',
  maw: '#5c1638',
  pink: '#ff8296',
  steel: '#b9c8e2',
  gold: '#ffc83a',
  wood: '#b5703c',
  leather: '#7a4634',
};

function tone(color: string, change: (value: number, channel: number) => number): string {
  const channels = [0, 1, 2].map((i) => change(Number.parseInt(color.slice(1 + 2 * i, 3 + 2 * i), 16), i));
  return `#${channels.map((value) => Math.round(value).toString(16).padStart(2, '0')).join('')}`;
}

const shaded = (value: number, channel: number): number =>
  value * ([0.56, 0.54, 0.74][channel] + (value / 255) * [0.26, 0.22, 0.12][channel]);

/** Shadows lean towards violet and highlights towards yellow; neither is ever grey. */
export const shadeOf = (color: string): string => tone(color, shaded);

/** Halfway to the shade, for large areas that must not outshine the figures on them. */
export const dulled = (color: string): string => tone(color, (value, i) => (value + shaded(value, i)) / 2);

export const lightOf = (color: string): string =>
  tone(color, (value, i) => Math.min(255, value * 1.22 + [34, 32, 22][i]));

/**
 * Returns a slot's colour: "skin-" is the shade of "skin" and "skin+" its highlight; "#rrggbb" passes
 * through.
 */
export function colorOf(slot: string, palette: Palette): string {
  if (slot.endsWith('-')) return shadeOf(colorOf(slot.slice(0, -1), palette));
  if (slot.endsWith('+')) return lightOf(colorOf(slot.slice(0, -1), palette));
  const color = slot.startsWith('#') ? slot : (palette[slot] ?? COMMON[slot]);
  if (!color) throw new Error(`The palette has no colour "${slot}"`);
  return color;
}
