/*
 * Builds the ice cone bullet: a contact circle of 32 and four looks by name.
 */
import { cone, lance, shard, sword } from '#bundles/battle/skills/looks/iceCone';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(32)], {
  ParticleAnimation01: cone,
  ParticleAnimation02: lance,
  Shard: shard,
  Sword: sword,
});
