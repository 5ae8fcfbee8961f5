import ordinary from '#bundles/resources/index';
import { developerTexts } from '#bundles/resources/lang/developerTexts';
import type { BundleContent } from '#engine/assets';

/** The bundle of a build with developer tools. */
const content: BundleContent = { ...ordinary, json: { ...ordinary.json, lateTexts: developerTexts } };

export default content;
