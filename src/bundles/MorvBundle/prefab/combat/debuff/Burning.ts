/*
 * Builds the effect prefab for the burning affliction from a single look.
 */
import { burning } from '#bundles/battle/debuffs/afflictions';
import { effectPrefab } from '#bundles/battle/debuffs/pieces';

export default effectPrefab(0, burning);
