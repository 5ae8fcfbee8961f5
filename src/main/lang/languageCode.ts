export type LanguageCode = 'cn' | 'en' | 'kr' | 'tw';

/** The language of the run, chosen once by the launch address. It stands alone, so that tables can be read without a screen. */
export const languageCode: LanguageCode = globalThis.location?.search === '?en' ? 'en' : 'cn';
