import { clientConfig } from '#bundles/resources/clientConfig';
import { earlyTexts } from '#bundles/resources/lang/index';
import type { BundleContent } from '#engine/assets';

/** The settings, and the texts that show before the login. */
export default { json: { config: clientConfig, lang: earlyTexts } } satisfies BundleContent;
