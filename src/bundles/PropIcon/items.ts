/*
 * Pairs each wall skin's key with the same tower drawing, so only the second entry differs between
 * skins.
 */
import type { Drawn } from '#bundles/kit/palettes';

export const wallSkins: Readonly<Record<string, Drawn>> = {
  wallskin1: ['stone-tower', 'violet'],
  wallskin2: ['stone-tower', 'steel'],
  wallskin3: ['stone-tower', 'ice'],
  wallskin4: ['stone-tower', 'storm'],
  wallskin5: ['stone-tower', 'fire'],
  wallskin6: ['stone-tower', 'green'],
};
