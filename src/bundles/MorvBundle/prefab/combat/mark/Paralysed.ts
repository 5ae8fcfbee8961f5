/*
 * Builds the mark prefab that shows the paralysed affliction on its target.
 */
import { paralysed } from '#bundles/battle/debuffs/afflictions';
import { markPrefab } from '#bundles/battle/debuffs/pieces';

export default markPrefab(paralysed);
