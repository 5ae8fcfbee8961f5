/*
 * Builds the focusing laser with bodies and heads for the focused and the refracted beam.
 */
import {
  BEAM_WIDTH,
  focusedBody,
  focusedHead,
  lenses,
  refractedBody,
  refractedHead,
} from '#bundles/battle/skills/looks/focusingLaser';
import { box, bulletPrefab } from '#bundles/battle/skills/pieces';
import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';

/**
 * Shifting the box by half its length makes it start at the beam's origin, whatever `BEAM_LENGTH`
 * is.
 */
export default bulletPrefab([box(BEAM_LENGTH, BEAM_WIDTH, BEAM_LENGTH / 2)], {
  ParticleAnimation: focusedBody,
  ParticleAnimationMuzzle: lenses,
  ParticleAnimationHead: focusedHead,
  ParticleAnimationRefraction: refractedBody,
  ParticleAnimationRefractionHead: refractedHead,
});
