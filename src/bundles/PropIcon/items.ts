import type { Drawn } from '#bundles/kit/palettes';

export const wallSkins: Readonly<Record<string, Drawn>> = {
  wallskin1: ['stone-tower', 'violet'],
  wallskin2: ['stone-tower', 'steel'],
  wallskin3: ['stone-tower', 'ice'],
  wallskin4: ['stone-tower', 'storm'],
  wallskin5: ['stone-tower', 'fire'],
  wallskin6: ['stone-tower', 'green'],
};

/** Runes of the circle, starting at FW1001. */
export const runes: readonly Drawn[] = [
  ['sonic-shout', 'violet'],
  ['round-shield', 'steel'],
  ['archery-target', 'red'],
  ['broken-wall', 'brown'],
  ['unlocking', 'ice'],
  ['death-skull', 'white'],
  ['teleport', 'green'],
  ['third-eye', 'storm'],
  ['cycle', 'gold'],
  ['soul', 'ice'],
];
