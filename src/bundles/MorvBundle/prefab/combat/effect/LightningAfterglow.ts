/*
 * Gathers three lightning endings into one flash prefab; the keys Stroke, Judgment and Ball tell
 * them apart.
 */
import { judgmentAfterglow, strokeAfterglow } from '#bundles/battle/skills/looks/lightningStroke';
import { ballBurst } from '#bundles/battle/skills/looks/sphericalLightning';
import { flashPrefab } from '#bundles/battle/skills/pieces';

export default flashPrefab(() => ({ Stroke: strokeAfterglow, Judgment: judgmentAfterglow, Ball: ballBurst }));
