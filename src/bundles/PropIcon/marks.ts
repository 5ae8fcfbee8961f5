import type { Drawn } from '#bundles/kit/palettes';

export const FIRST_ABYSS_AFFIX = 301;

/** The icons of the abyss's affixes, in the order of their ids. */
export const abyssAffixes: readonly string[] = [
  'heart-plus',
  'running-shoe',
  'shield-echoes',
  'crossed-swords',
  'magic-shield',
  'fire-shield',
  'ice-shield',
  'lightning-shield',
  'wind-slap',
  'chest-armor',
  'snowflake-1',
  'electrical-resistance',
  'abdominal-armor',
  'spikes-full',
  'dodge',
  'bleeding-heart',
  'armor-upgrade',
  'shield-reflect',
  'regeneration',
  'sword-wound',
  'sprint',
  'run',
  'shield-bounces',
  'split-body',
];

/** All affix icons. The tables of the boss modes name the drawing directly. */
export const affixes: readonly string[] = [
  ...abyssAffixes,
  'burning-embers',
  'lightning-trio',
  'magic-swirl',
  'snowflake-2',
  'stone-sphere',
  'whirlwind',
];

/** Chat emotes, in picker order. */
export const emotes: readonly Drawn[] = [
  ['cheerful', 'gold'],
  ['surprised', 'gold'],
  ['angry-eyes', 'red'],
  ['tear-tracks', 'blue'],
  ['thumb-up', 'gold'],
  ['thumb-down', 'gold'],
  ['love-letter', 'pink'],
  ['hearts', 'red'],
  ['broken-heart', 'red'],
  ['party-popper', 'violet'],
  ['trophy', 'gold'],
  ['present', 'green'],
  ['fireball', 'fire'],
  ['ice-cube', 'ice'],
  ['lightning-trio', 'storm'],
  ['tornado', 'green'],
  ['castle', 'violet'],
  ['crossed-swords', 'steel'],
  ['shield', 'blue'],
  ['shaking-hands', 'gold'],
  ['wizard-face', 'wizard'],
  ['goblin-head', 'green'],
  ['ghost', 'white'],
  ['death-skull', 'white'],
  ['cat', 'gold'],
  ['rabbit-head', 'pink'],
  ['beer-stein', 'gold'],
  ['cupcake', 'pink'],
  ['sleepy', 'blue'],
  ['alarm-clock', 'red'],
  ['sun', 'gold'],
  ['moon', 'blue'],
];
