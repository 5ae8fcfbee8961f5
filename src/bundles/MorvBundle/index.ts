import { layoutsOf } from '#bundles/kit/layoutsOf';
import { BATTLEFIELDS, battlefieldAt, pictures } from '#bundles/MorvBundle/pictures';
import type { BundleContent } from '#engine/assets';

/** Every module in a folder here is the layout of its path: `Main/MainUI.ts` is "Main/MainUI". */
const content: BundleContent = {
  prefabs: layoutsOf(import.meta.glob('./*/**/*.ts', { eager: true, import: 'default' })),
  picture: (path) => (Object.hasOwn(pictures, path) ? pictures[path] : battlefieldAt(path)),
  picturePaths: () => [
    ...Object.keys(pictures),
    ...Array.from({ length: BATTLEFIELDS }, (_, i) => `Sprite/Background/bg${i + 1}`),
  ],
};

export default content;
