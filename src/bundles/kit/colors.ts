import type { Color } from '#engine/color';
import type { Colors } from '#engine/Picture';

/** The colours of qualities 1 to 7. */
export const qualityColors: readonly Color[] = [
  '#c9d2dc',
  '#67c95a',
  '#4aa3ff',
  '#b25fff',
  '#ff9a2e',
  '#ff4f5e',
  '#ffd54a',
];

export function qualityColor(quality: number): Color {
  return qualityColors[Math.max(1, Math.min(7, Math.round(quality) || 1)) - 1];
}

/** Text colour on parchment. */
export const ink = '#5a3a20';
export const faintInk = '#69502f';
export const good = '#1a6020';
export const bad = '#a3182a';
export const gold = '#ffcf3f';

/** On a dark panel: a caption, and a value that has improved. */
export const PALE = '#cfc6f2';
export const RISEN = '#8dff6a';

/** Light-to-dark gradients by meaning. */
export const tones = {
  gold: ['#ffe277', '#ffb938', '#f59a26'],
  green: ['#a5ec85', '#62c85a', '#3aa748'],
  blue: ['#8db4ff', '#5b86f2', '#4262d6'],
  red: ['#ff9088', '#ef5560', '#cf3350'],
  violet: ['#c79bff', '#9a63ee', '#7444cb'],
  tan: ['#cbb891', '#b5a077', '#9c8760'],
  grey: ['#b9bccb', '#9396a9', '#767a90'],
  dark: ['#453d66', '#332c52', '#261f40'],
} satisfies Record<string, Colors>;

export type Tone = keyof typeof tones;

/** Mixes a colour with white (share above 0) or black (below 0). */
export function shade(color: Color, share: number): Color {
  const value = Number.parseInt(color.slice(1, 7), 16);
  const goal = share > 0 ? 255 : 0;
  const part = (shift: number) => {
    const from = (value >> shift) & 0xff;
    return Math.round(from + (goal - from) * Math.abs(share))
      .toString(16)
      .padStart(2, '0');
  };
  return `#${part(16)}${part(8)}${part(0)}`;
}
