import { earlyTexts } from '#bundles/resources/lang/index';
import { lateTexts } from '#bundles/resources/lang/late';

/** Every text of the interface by key and language. */
export const allTexts = { ...earlyTexts, ...lateTexts.texts };
