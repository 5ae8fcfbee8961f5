/*
 * Wraps the grenade's smoke look as a flash prefab, keyed 'smoke'.
 */
import { smoke } from '#bundles/battle/skills/looks/grenade';
import { flashPrefab } from '#bundles/battle/skills/pieces';

export default flashPrefab(() => ({ smoke }));
