import { developerTexts } from '#bundles/resources/lang/developerTexts';
import { earlyTexts } from '#bundles/resources/lang/index';

/** Every text of the interface by key and language. */
export const allTexts = { ...earlyTexts, ...developerTexts.texts };
