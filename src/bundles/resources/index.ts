import { clientConfig } from '#bundles/resources/clientConfig';
import { lang } from '#bundles/resources/lang/index';
import type { BundleContent } from '#engine/assets';

/** What the client needs before anything else. */
const content: BundleContent = { json: { config: clientConfig, lang } };

export default content;
