/*
 * Wraps the rolling wood's wreck look as a flash prefab, keyed 'wreck'.
 */
import { wreck } from '#bundles/battle/skills/looks/rollingWood';
import { flashPrefab } from '#bundles/battle/skills/pieces';

export default flashPrefab(() => ({ wreck }));
