/*
 * Builds the goblins' fuse, anchored at its left end.
 */
import { trapArt } from '#bundles/battle/traps/looks';
import { bare } from '#bundles/kit/Layout';

export default bare((ui) => ui.sprite(trapArt('fuse'), { w: 200, h: 22, anchor: [0, 0.5] }));
