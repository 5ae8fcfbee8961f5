import type { BundleContent } from '#engine/assets';

/** The game's own code. It holds no assets; features register through `allFeatures.ts`. */
const content: BundleContent = {};

export default content;
