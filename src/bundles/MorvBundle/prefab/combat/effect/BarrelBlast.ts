/*
 * Builds a blast from the fireball core, with orange sparks and brown debris.
 */
import { blast } from '#bundles/battle/traps/looks';

export default blast({
  core: 'fireball',
  light: '#ffc260',
  sparks: ['#ffffff', '#ffd54a', '#ff6a1a'],
  debris: ['#e0a060', '#7a4634'],
  smoke: ['#7a6a70c0', '#3b345990'],
});
