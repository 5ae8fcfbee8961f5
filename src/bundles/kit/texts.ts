import { bad, faintInk, gold, good, ink } from '#bundles/kit/colors';
import { FROM_LEFT } from '#bundles/kit/places';

/** Text style presets; spread one into a label's options. */
export const texts = {
  /** On parchment. */
  ink: { color: ink },
  faint: { color: faintInk },
  good: { color: good },
  bad: { color: bad },
  /** On pictures, buttons and dark glass. */
  light: { color: '#ffffff', outlineWidth: 4 },
  title: { color: '#ffffff', outlineWidth: 6 },
  gold: { color: gold, outlineWidth: 4 },
  red: { color: '#ff6b6b', outlineWidth: 4 },
} as const;

/** A light text that shrinks to fit its box. */
export const fitted = (w: number, h: number, fontSize: number) =>
  ({ look: 'light', w, h, fontSize, overflow: 'shrink' }) as const;

/** The same on one line. */
export const oneLine = (w: number, fontSize: number) =>
  ({ ...fitted(w, Math.round(fontSize * 1.5), fontSize), wrap: false }) as const;

/** A text on one line whose `x` is its left edge. */
export const fromLeft = (x: number, w: number, fontSize: number) =>
  ({
    x,
    w,
    h: fontSize * 1.4,
    fontSize,
    anchor: FROM_LEFT,
    align: 'left',
    overflow: 'shrink',
    wrap: false,
  }) as const;
