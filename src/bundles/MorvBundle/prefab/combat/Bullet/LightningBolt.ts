/*
 * Builds the lightning dart with a contact circle of 100.
 */
import { dart } from '#bundles/battle/skills/looks/lightningBolt';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(100)], { ParticleAnimation01: dart });
