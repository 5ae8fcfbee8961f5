/*
 * Builds the rolling log and its four tank variants, which share a contact box of 136 by 64.
 */
import {
  chargeTank,
  flameTank,
  siegeTank,
  spikedLog,
  superTank,
} from '#bundles/battle/skills/looks/rollingWood';
import { box, bulletPrefab } from '#bundles/battle/skills/pieces';

export default bulletPrefab([box(136, 64)], {
  ParticleAnimation01: spikedLog,
  ParticleAnimation02: flameTank,
  ParticleAnimation03: superTank,
  anim: chargeTank,
  anim2: siegeTank,
});
