/*
 * Builds a blast from the frostburst core, in whites and pale blues.
 */
import { blast } from '#bundles/battle/traps/looks';

export default blast({
  core: 'frostburst',
  light: '#a8ecff',
  sparks: ['#ffffff', '#c4f3ff', '#55ccff'],
  debris: ['#ffffff', '#8fe4ff'],
  smoke: ['#ffffffa0', '#c4f3ff60'],
});
