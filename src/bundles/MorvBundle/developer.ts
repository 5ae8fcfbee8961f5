/*
 * Adds the layouts under GM, apart from its `pieces.ts`, to the ordinary bundle. Where names
 * clash, these win, being spread last.
 */
import { layoutsOf } from '#bundles/kit/layoutsOf';
import ordinary from '#bundles/MorvBundle/index';
import type { BundleContent } from '#engine/assets';

const panels = layoutsOf(
  import.meta.glob(['./GM/*.ts', '!./GM/pieces.ts'], { eager: true, import: 'default' }),
);

/** The bundle of a build with developer tools. */
const content: BundleContent = { ...ordinary, prefabs: { ...ordinary.prefabs, ...panels } };

export default content;
