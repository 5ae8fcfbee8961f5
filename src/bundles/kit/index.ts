import { kitPictures } from '#bundles/kit/pictures';
import type { BundleContent } from '#engine/assets';

/** The pictures from which every screen is made, as "kit/panel" and the like. */
const content: BundleContent = {
  picture: (path) => (Object.hasOwn(kitPictures, path) ? kitPictures[path] : undefined),
  picturePaths: () => Object.keys(kitPictures),
};

export default content;
