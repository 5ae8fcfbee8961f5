/*
 * Builds one effect prefab from three blast looks: arcane, witchfire and fire.
 */
import { arcaneBlast, fireBlast, witchfireBlast } from '#bundles/battle/debuffs/blasts';
import { effectPrefab } from '#bundles/battle/debuffs/pieces';

export default effectPrefab(45, arcaneBlast, witchfireBlast, fireBlast);
