/*
 * Builds the burning-ground signal prefab, sized by the game rules' own ASH_RADIUS.
 */
import { burningGround } from '#bundles/battle/debuffs/fields';
import { signalPrefab } from '#bundles/battle/debuffs/pieces';
import { ASH_RADIUS } from '#game/rules/debuffs/debuffPrefabs';

export default signalPrefab(ASH_RADIUS, burningGround);
