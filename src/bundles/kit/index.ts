import { kitPictures } from '#bundles/kit/pictures';
import type { BundleContent } from '#engine/assets';

/** The UI kit's pictures, such as "kit/panel". */
const content: BundleContent = {
  picture: (path) => (Object.hasOwn(kitPictures, path) ? kitPictures[path] : undefined),
  picturePaths: () => Object.keys(kitPictures),
};

export default content;
