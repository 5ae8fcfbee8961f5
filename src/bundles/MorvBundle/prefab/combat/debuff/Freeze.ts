/*
 * Draws a block of ice that pops in over its target.
 */
import { art, popIn } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';

export default bare((ui) => ui.node({}, ui.sprite(art('ice'), { w: 140, h: 158, y: 8, with: [popIn()] })));
