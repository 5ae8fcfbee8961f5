/*
 * Builds a blast in greens, from the core and sparks to the smoke.
 */
import { blast } from '#bundles/battle/traps/looks';

export default blast({
  core: 'greenFireball',
  light: '#c8ff70',
  sparks: ['#ffffff', '#eaff7a', '#62cc4c'],
  debris: ['#8be04a', '#2f6e3c'],
  smoke: ['#6a9a50c0', '#35503a90'],
});
