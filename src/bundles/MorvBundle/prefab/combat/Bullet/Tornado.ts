/*
 * Builds the tornado: a contact circle of 106, a suction effect, and plain and lightning looks.
 */
import { suction } from '#bundles/battle/skills/gusts';
import { lightningTornado, tornado } from '#bundles/battle/skills/looks/tornado';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(106)], {
  Suction: suction,
  ParticleAnimation01: tornado,
  ParticleAnimation02: lightningTornado,
});
