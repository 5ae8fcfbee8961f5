/*
 * Builds the signal prefab that carries the look of a stun.
 */
import { stun } from '#bundles/battle/debuffs/afflictions';
import { signalPrefab } from '#bundles/battle/debuffs/pieces';

export default signalPrefab(0, stun);
