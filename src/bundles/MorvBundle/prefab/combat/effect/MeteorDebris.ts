/*
 * Puts the meteor's flying rocks and its crater into one flash prefab.
 */
import { crater, debris } from '#bundles/battle/skills/looks/meteor';
import { flashPrefab } from '#bundles/battle/skills/pieces';

export default flashPrefab(() => ({ rocks: debris, crater }));
