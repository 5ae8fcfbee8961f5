/*
 * Provides an empty area of 1080 by 600 that draws nothing itself.
 */
import { bare } from '#bundles/kit/Layout';

export default bare((ui) => ui.node({ w: 1080, h: 600 }));
