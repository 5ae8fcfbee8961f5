/*
 * Collects a small bundle from a fixed choice of layout files, imported eagerly so that they are
 * ready without a further load.
 */
import { layoutsOf } from '#bundles/kit/layoutsOf';
import { loginPictures } from '#bundles/MorvBundle/loginPictures';
import type { BundleContent } from '#engine/assets';

/** The layouts and pictures that can appear before login. */
export default {
  prefabs: layoutsOf(
    import.meta.glob(
      [
        './prefab/GameRoot.ts',
        './Login/*.ts',
        './chooseServer/*.ts',
        './Main/NoticeUI.ts',
        './Widget/{Toast,RollingMsg}*.ts',
        './Common/CommonTips.ts',
        './acom/{Loading2,Tips4}.ts',
      ],
      { eager: true, import: 'default' },
    ),
  ),
  // The own-property test keeps a path such as 'constructor' from finding something inherited; an
  // unknown path gives undefined.
  picture: (path) => (Object.hasOwn(loginPictures, path) ? loginPictures[path] : undefined),
} satisfies BundleContent;
