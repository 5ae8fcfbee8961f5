import { layoutsOf } from '#bundles/kit/layoutsOf';
import plot from '#bundles/Plot/Plot';
import type { BundleContent } from '#engine/assets';

/** The opening story. */
export default { prefabs: layoutsOf({ './Plot.ts': plot }, 'Plot') } satisfies BundleContent;
