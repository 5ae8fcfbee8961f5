/*
 * Builds the signal prefab that carries the singularity field's look.
 */
import { singularity } from '#bundles/battle/debuffs/fields';
import { signalPrefab } from '#bundles/battle/debuffs/pieces';

export default signalPrefab(150, singularity);
