/*
 * Builds the fireball: a contact circle of 60, the ball and its burst.
 */
import { ball, flameBurst } from '#bundles/battle/skills/looks/fireBall';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(60)], { ParticleAnimation01: ball, ParticleAnimation02: flameBurst });
