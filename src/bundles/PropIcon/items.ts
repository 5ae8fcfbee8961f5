import type { Drawn } from '#bundles/kit/palettes';

/** What the wall can do, by the number of its skill. */
export const wallSkills: Readonly<Record<string, Drawn>> = {
  1301: ['wolf-trap', 'ice'],
  1302: ['dynamite', 'red'],
  1401: ['flying-flag', 'red'],
  1501: ['magic-gate', 'violet'],
  1601: ['goblin-head', 'green'],
  2301: ['barrel', 'brown'],
  2302: ['spiked-wall', 'steel'],
  2401: ['mirror-mirror', 'ice'],
  2501: ['stone-wall', 'gold'],
  2601: ['laser-precision', 'violet'],
  3301: ['battle-tank', 'steel'],
  3401: ['ice-bolt', 'ice'],
  3402: ['mesh-ball', 'storm'],
  3501: ['unlit-bomb', 'steel'],
  3601: ['tornado', 'green'],
};

export const wallSkins: Readonly<Record<string, Drawn>> = {
  wallskin1: ['stone-tower', 'violet'],
  wallskin2: ['stone-tower', 'steel'],
  wallskin3: ['stone-tower', 'ice'],
  wallskin4: ['stone-tower', 'storm'],
  wallskin5: ['stone-tower', 'fire'],
  wallskin6: ['stone-tower', 'green'],
};

/** Runes of the circle, FW1001 on. */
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
