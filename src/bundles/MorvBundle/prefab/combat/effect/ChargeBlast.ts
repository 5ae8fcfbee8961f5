/*
 * Builds a blast from the red fireball core, with dark smoke and red debris.
 */
import { blast } from '#bundles/battle/traps/looks';

export default blast({
  core: 'redFireball',
  light: '#ff8a50',
  sparks: ['#ffffff', '#ffd54a', '#ff6a1a'],
  debris: ['#ff6b6b', '#8a1e3c'],
  smoke: ['#4a3040d0', '#221b3aa0'],
});
