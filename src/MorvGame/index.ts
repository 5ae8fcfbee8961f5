import type { BundleContent } from '#engine/assets';

/** The game code bundle. It has no assets; features register through `allFeatures.ts`. */
const content: BundleContent = {};

export default content;
