/** Names of the asset bundles. */
export const BundleID = {
  Main: 'BundleMain',
  Loading: 'BundleLoading',
  /** The game's assets; its code has a bundle of its own. */
  MorvGame: 'MorvBundle',
  MorvBundle: 'MorvBundle',
  Creature: 'creature',
  PropIcon: 'PropIcon',
  Sound: 'sound',
  Map: 'Map',
  Plot: 'Plot',
} as const;
