/*
 * Builds an effect prefab with the thunder blast as its single look.
 */
import { thunderBlast } from '#bundles/battle/debuffs/blasts';
import { effectPrefab } from '#bundles/battle/debuffs/pieces';

export default effectPrefab(70, thunderBlast);
