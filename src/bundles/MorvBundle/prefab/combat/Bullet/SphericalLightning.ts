/*
 * Builds the ball lightning: a contact circle of 90 and a magnetism effect.
 */
import { ball, magnetism } from '#bundles/battle/skills/looks/sphericalLightning';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(90)], { Magnetism: magnetism, ParticleAnimation: ball });
