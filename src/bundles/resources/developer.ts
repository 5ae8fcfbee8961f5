/*
 * Extends the ordinary bundle: later keys win, so `prefabs` replaces the ordinary set whole, while
 * `json` only gains or changes `lateTexts`.
 */
import { layoutsOf } from '#bundles/kit/layoutsOf';
import ordinary from '#bundles/resources/index';
import { developerTexts } from '#bundles/resources/lang/developerTexts';
import type { BundleContent } from '#engine/assets';

/**
 * Matches files directly in `prefab`, not in subfolders.
 */
const prefabs = layoutsOf(import.meta.glob('./prefab/*.ts', { eager: true, import: 'default' }), 'resources');

/** The bundle of a build with developer tools. */
const content: BundleContent = {
  ...ordinary,
  json: { ...ordinary.json, lateTexts: developerTexts },
  prefabs,
};

export default content;
