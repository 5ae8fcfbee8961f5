/*
 * Wraps the frost nova's thaw look as a flash prefab, keyed 'thaw'.
 */
import { thaw } from '#bundles/battle/skills/looks/frostNova';
import { flashPrefab } from '#bundles/battle/skills/pieces';

export default flashPrefab(() => ({ thaw }));
