/*
 * Gathers the endings of three wind skills into one flash prefab, keyed Tornado, Storm and
 * Hurricane.
 */
import { hurricaneEnd } from '#bundles/battle/skills/looks/hurricaneTechnique';
import { stormEnd, tornadoEnd } from '#bundles/battle/skills/looks/tornado';
import { flashPrefab } from '#bundles/battle/skills/pieces';

export default flashPrefab(() => ({ Tornado: tornadoEnd, Storm: stormEnd, Hurricane: hurricaneEnd }));
