/** The prefabs that carry a debuff's view. */
export const DebuffPrefab = {
  ArcaneExplosion: 'prefab/combat/debuff/ArcaneExplosion',
  FireExplosion: 'prefab/combat/debuff/FireExplosion',
  ThunderExplosion: 'prefab/combat/debuff/ThunderExplosion',
  EmptyDebuff: 'prefab/combat/debuff/EmptyDebuff',
  ElectromagneticField: 'prefab/combat/debuff/ElectromagneticField',
  MeteorAsh: 'prefab/combat/debuff/MeteorAsh',
  Singularity: 'prefab/combat/debuff/Singularity',
  Burning: 'prefab/combat/debuff/Burning',
  Frostbite: 'prefab/combat/debuff/Frostbite',
  Paralysis: 'prefab/combat/debuff/Paralysis',
  Vertigo: 'prefab/combat/debuff/Vertigo',
} as const;

/** The collider radius of "MeteorAsh". */
export const ASH_RADIUS = 70;

/** Cosmetic marks that follow an enemy's feet, drawn for an enemy `MARKED_HEIGHT` high. */
export const Mark = {
  Slowed: 'prefab/combat/mark/Slowed',
  KnockedBack: 'prefab/combat/mark/KnockedBack',
  Pulled: 'prefab/combat/mark/Pulled',
  /** For a paralysis that no debuff has caused. */
  Paralysed: 'prefab/combat/mark/Paralysed',
  Exposed: 'prefab/combat/mark/Exposed',
  Weakened: 'prefab/combat/mark/Weakened',
  Doomed: 'prefab/combat/mark/Doomed',
  Decaying: 'prefab/combat/mark/Decaying',
  Scorched: 'prefab/combat/mark/Scorched',
  Chilled: 'prefab/combat/mark/Chilled',
} as const;
export type Mark = (typeof Mark)[keyof typeof Mark];
export const MARKED_HEIGHT = 125;

/** Cosmetic bursts for debuffs that end too soon to show their own, drawn with a radius of `BURST_RADIUS`. */
export const Burst = {
  Shock: 'prefab/combat/mark/Shock',
  Vacuum: 'prefab/combat/mark/Vacuum',
  Blow: 'prefab/combat/mark/Blow',
} as const;
export type Burst = (typeof Burst)[keyof typeof Burst];
export const BURST_RADIUS = 100;
export const BURST_SECONDS = 0.45;
