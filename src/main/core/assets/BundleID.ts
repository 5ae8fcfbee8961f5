/** Names of the asset bundles. */
export const BundleID = {
  Main: 'BundleMain',
  Loading: 'BundleLoading',
  /** The game's assets. Its code is in a separate bundle. */
  MorvGame: 'MorvBundle',
  MorvBundle: 'MorvBundle',
  Creature: 'creature',
  PropIcon: 'PropIcon',
  Sound: 'sound',
  Map: 'Map',
  Plot: 'Plot',
} as const;
