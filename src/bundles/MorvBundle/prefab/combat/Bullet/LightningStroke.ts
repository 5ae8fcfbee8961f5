/*
 * Builds the lightning stroke: a contact circle of 90 and two looks.
 */
import { stroke, thunderOfJudgment } from '#bundles/battle/skills/looks/lightningStroke';
import { bulletPrefab, circle } from '#bundles/battle/skills/pieces';

export default bulletPrefab([circle(90)], {
  ParticleAnimation01: stroke,
  ParticleAnimation02: thunderOfJudgment,
});
