import { layoutsOf } from '#bundles/kit/layoutsOf';
import type { BundleContent } from '#engine/assets';

/** The older template's layouts. The game itself never loads them. */
export default {
  prefabs: layoutsOf(import.meta.glob('./*/**/*.ts', { eager: true, import: 'default' }), 'legacy'),
} satisfies BundleContent;
