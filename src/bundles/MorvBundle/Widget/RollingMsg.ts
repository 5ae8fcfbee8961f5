/*
 * Lays out one rich-text notice, anchored at its left edge.
 */
import { bare } from '#bundles/kit/Layout';

export default bare((ui) => ui.rich('', { anchor: [0, 0.5], h: 60, fontSize: 34, look: 'light' }));
