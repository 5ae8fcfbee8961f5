/*
 * Builds the frost nova with two contact circles, 80 and 40, and three looks.
 */
import { eruption, flurry, rime } from '#bundles/battle/skills/looks/frostNova';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(80), circle(40)], {
  Rime: rime,
  Eruption: eruption,
  ParticleAnimation: flurry,
});
