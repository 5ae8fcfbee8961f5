/**
 * Holds the id of the skin whose star is raised.
 */
export class WallSkinUpgradeStarModel {
  constructor(readonly skinId: string) {}
}
