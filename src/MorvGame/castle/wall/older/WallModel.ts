/*
 * Adds nothing of its own: state and behaviour come from `WallNewModel`.
 */
import { WallNewModel } from '#game/castle/wall/WallNewModel';

export class WallModel extends WallNewModel {}
