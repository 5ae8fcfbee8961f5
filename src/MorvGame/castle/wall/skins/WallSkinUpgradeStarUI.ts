import { StarStepView } from '#game/castle/wall/stars/StarStepView';

/** The star screen of a wall skin. */
export class WallSkinUpgradeStarUI extends StarStepView {}
