/*
 * Builds the mark prefab that shows the vacuum look on its target.
 */
import { vacuum } from '#bundles/battle/debuffs/blasts';
import { markPrefab } from '#bundles/battle/debuffs/pieces';

export default markPrefab(vacuum);
