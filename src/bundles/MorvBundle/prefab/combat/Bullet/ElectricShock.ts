/*
 * Builds the electric shock bullet, an arc that extends from its origin.
 */
import { box, bulletPrefab, flipbook } from '#bundles/battle/skills/pieces';

export default bulletPrefab([box(512, 40, 256)], {
  // Anchored at its left end to match the contact box, which covers x 0 to 512.
  ParticleAnimation01: (ui) => flipbook(ui, 'skills/arc', [512, 96], { anchor: [0, 0.5] }, 0.12),
});
