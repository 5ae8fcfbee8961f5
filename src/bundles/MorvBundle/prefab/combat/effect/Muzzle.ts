/*
 * Builds one flash prefab from all the flashes that allFlashes returns for 'muzzle'.
 */
import { allFlashes } from '#bundles/battle/skills/allFlashes';
import { flashPrefab } from '#bundles/battle/skills/pieces';

export default flashPrefab(() => allFlashes('muzzle'));
