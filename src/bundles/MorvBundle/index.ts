import { layoutsOf } from '#bundles/kit/layoutsOf';
import type { BundleContent } from '#engine/assets';

/** Every module of this folder is the layout of its path: `Main/MainUI.ts` is "Main/MainUI". */
const content: BundleContent = {
  prefabs: layoutsOf(import.meta.glob('./*/**/*.ts', { eager: true, import: 'default' })),
};

export default content;
