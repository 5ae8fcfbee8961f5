import { logos } from '#bundles/ui/logo';
import type { BundleContent } from '#engine/assets';

/** The pictures that show before the login. */
export default {
  picture: (path) => (Object.hasOwn(logos, path) ? logos[path] : undefined),
} satisfies BundleContent;
