import first from '#bundles/resources/first';
import { lateTexts } from '#bundles/resources/lang/late';
import type { BundleContent } from '#engine/assets';

/** The settings and all texts. */
const content: BundleContent = { json: { ...first.json, lateTexts } };

export default content;
