/*
 * Builds the electromagnetic net, whose contact polygon uses the looks' own `netCorners`.
 */
import { net, netCorners, netPulse } from '#bundles/battle/skills/looks/electromagneticNetwork';
import { bulletPrefab, polygon } from '#bundles/battle/skills/pieces';

export default bulletPrefab([polygon(netCorners)], { ParticleAnimation: net, Pulse: netPulse });
