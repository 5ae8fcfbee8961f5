/*
 * Builds a chain lightning link; its contact box runs from x 0 to 512.
 */
import { blazingLink, chainLink } from '#bundles/battle/skills/looks/lightningChain';
import { box, bulletPrefab } from '#bundles/battle/skills/pieces';

export default bulletPrefab([box(512, 64, 256)], {
  ParticleAnimation: chainLink,
  ParticleAnimation02: blazingLink,
});
