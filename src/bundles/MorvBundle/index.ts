/*
 * Gathers the bundle's layouts and pictures into one content object for the engine. Layouts are
 * loaded eagerly from the subfolders, leaving out GM, and pictures are looked up by path in
 * several sources.
 */
import { battlePictures } from '#bundles/battle/index';
import { layoutsOf } from '#bundles/kit/layoutsOf';
import { groundAt, groundPaths } from '#bundles/Map/grounds';
import { marks } from '#bundles/MorvBundle/marks';
import { pictures } from '#bundles/MorvBundle/pictures';
import { screenPictures } from '#bundles/screens/index';
import type { BundleContent } from '#engine/assets';

/** Each module in a subfolder is a layout, keyed by its path: `Main/MainUI.ts` is "Main/MainUI". */
const content: BundleContent = {
  prefabs: layoutsOf(import.meta.glob(['./*/**/*.ts', '!./GM/**'], { eager: true, import: 'default' })),
  // The bundle's own pictures win over the maps, and the ground is tried last, also when a map's
  // function gives nothing. Object.hasOwn keeps a path such as 'constructor' from matching an
  // inherited property.
  picture: (path) =>
    Object.hasOwn(pictures, path)
      ? pictures[path]
      : ((marks.get(path) ?? battlePictures.get(path) ?? screenPictures.get(path))?.() ?? groundAt(path)),
  // Has to name the same sources as the lookup above; a path found in two of them is listed twice.
  picturePaths: () => [
    ...Object.keys(pictures),
    ...marks.keys(),
    ...battlePictures.keys(),
    ...screenPictures.keys(),
    ...groundPaths,
  ],
};

export default content;
