/*
 * Builds the arcane missile bullet: a contact circle of 26 and three looks by name.
 */
import { flameMissile, missile, shadowMissile } from '#bundles/battle/skills/looks/arcaneMissiles';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(26)], { anim1: missile, anim2: flameMissile, shadow: shadowMissile });
