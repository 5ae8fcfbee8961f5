/*
 * Builds the pulsed laser with a body and a muzzle for the pulse and the shock look.
 */
import {
  BEAM_WIDTH,
  pulsedBody,
  pulsedMuzzle,
  shockBody,
  shockMuzzle,
} from '#bundles/battle/skills/looks/pulsedLaser';
import { box, bulletPrefab } from '#bundles/battle/skills/pieces';
import { BEAM_LENGTH } from '#game/skills/CBulletCtrl';

/**
 * The half-length shift starts the contact box at the muzzle.
 */
export default bulletPrefab([box(BEAM_LENGTH, BEAM_WIDTH, BEAM_LENGTH / 2)], {
  ParticleAnimation01: pulsedBody,
  ParticleAnimation02: shockBody,
  ParticleAnimationMuzzle01: pulsedMuzzle,
  ParticleAnimationMuzzle02: shockMuzzle,
});
