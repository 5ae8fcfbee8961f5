/*
 * Builds an effect prefab that is given no looks at all.
 */
import { effectPrefab } from '#bundles/battle/debuffs/pieces';

export default effectPrefab(50);
