export const FIRST_ABYSS_AFFIX = 301;

/** The icons of the abyss's affixes, in the order of their ids. */
export const abyssAffixes: readonly string[] = [
  'hardy',
  'swift',
  'shielded',
  'flurry',
  'arcaneWard',
  'fireWard',
  'iceWard',
  'lightningWard',
  'windWard',
  'physicalWard',
  'freezeProof',
  'paralysisProof',
  'stunProof',
  'slowProof',
  'nimble',
  'bloodthirsty',
  'hardening',
  'lastGift',
  'lifeBond',
  'relentless',
  'dash',
  'forcedMarch',
  'reflexShield',
  'splitting',
];
