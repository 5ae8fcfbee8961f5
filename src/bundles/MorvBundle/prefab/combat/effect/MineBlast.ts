/*
 * Builds a blast from the fireball core, with steel-blue debris and dusty smoke.
 */
import { blast } from '#bundles/battle/traps/looks';

export default blast({
  core: 'fireball',
  light: '#fff0b0',
  sparks: ['#ffffff', '#ffd54a', '#ff6a1a'],
  debris: ['#b9c8e2', '#57507e'],
  smoke: ['#b08a60c0', '#7a463490'],
});
