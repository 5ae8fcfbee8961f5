/*
 * Builds the grenade; its contact circle takes the blast's own radius, `BLAST_RADIUS`.
 */
import { BLAST_RADIUS, blast, landingMark, tumbling } from '#bundles/battle/skills/looks/grenade';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(BLAST_RADIUS)], {
  Landing: landingMark,
  ParticleAnimation01: tumbling,
  ParticleAnimation02: blast,
});
