import { bad, faintInk, gold, good, ink } from '#bundles/kit/colors';
import type { Color } from '#engine/color';

interface TextLook {
  color: Color;
  outline: number;
}

/** How texts look, by where they stand and what they say. */
export const textLooks = {
  /** On parchment. */
  ink: { color: ink, outline: 0 },
  faint: { color: faintInk, outline: 0 },
  good: { color: good, outline: 0 },
  bad: { color: bad, outline: 0 },
  /** On pictures, buttons and dark glass. */
  light: { color: '#ffffff', outline: 4 },
  title: { color: '#ffffff', outline: 6 },
  gold: { color: gold, outline: 4 },
  red: { color: '#ff6b6b', outline: 4 },
} satisfies Record<string, TextLook>;

export type TextLookName = keyof typeof textLooks;
