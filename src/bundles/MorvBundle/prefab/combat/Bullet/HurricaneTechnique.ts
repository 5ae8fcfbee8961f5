/*
 * Builds the hurricane bullet: a contact circle of 80, a suction effect, two vortex looks and a
 * wall variant.
 */
import { suction } from '#bundles/battle/skills/gusts';
import { hurricane, lightningVortex, wallHurricane } from '#bundles/battle/skills/looks/hurricaneTechnique';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(80)], {
  Suction: suction,
  ParticleAnimation01: hurricane,
  ParticleAnimation02: lightningVortex,
  Node: wallHurricane,
});
