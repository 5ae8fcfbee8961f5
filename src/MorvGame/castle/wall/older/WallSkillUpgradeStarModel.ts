/*
 * Adds nothing to its base, which holds the skill id.
 */
import { WallSkillUpgradeModel } from '#game/castle/wall/older/WallSkillUpgradeModel';

export class WallSkillUpgradeStarModel extends WallSkillUpgradeModel {}
