/**
 * Holds the id of one wall skill, fixed at construction.
 */
export class WallSkillUpgradeModel {
  constructor(readonly skillId: string) {}
}
