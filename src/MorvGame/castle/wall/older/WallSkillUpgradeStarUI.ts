import { StarStepView } from '#game/castle/wall/stars/StarStepView';

/** The star screen of a wall skill. */
export class WallSkillUpgradeStarUI extends StarStepView {}
