import { clientConfig } from '#bundles/resources/clientConfig';
import { earlyTexts } from '#bundles/resources/lang/index';
import { lateTexts } from '#bundles/resources/lang/late';
import type { BundleContent } from '#engine/assets';

/** What the client needs before anything else. */
const content: BundleContent = {
  json: { config: clientConfig, lang: { ...earlyTexts, ...lateTexts.texts } },
};

export default content;
