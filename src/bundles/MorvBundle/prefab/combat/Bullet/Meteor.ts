/*
 * Builds the meteor: a contact circle of 60, two falling looks and two impacts.
 */
import { fallingLava, fallingRock, greatImpact, impact } from '#bundles/battle/skills/looks/meteor';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(60)], {
  ParticleAnimation01: fallingRock,
  ParticleAnimation02: fallingLava,
  ParticleAnimation03: impact,
  ParticleAnimation04: greatImpact,
});
