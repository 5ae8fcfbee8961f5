/*
 * Builds the ice pillar with a 64 by 100 contact box.
 */
import { pillar } from '#bundles/battle/skills/looks/iceCone';
import { box, bulletPrefab } from '#bundles/battle/skills/pieces';

export default bulletPrefab([box(64, 100)], { ParticleAnimation01: pillar });
