/*
 * Builds one effect prefab from two blast looks: blood and chain.
 */
import { bloodBlast, chainBlast } from '#bundles/battle/debuffs/blasts';
import { effectPrefab } from '#bundles/battle/debuffs/pieces';

export default effectPrefab(50, bloodBlast, chainBlast);
