export type LanguageCode = 'cn' | 'en' | 'kr' | 'tw';

/**
 * The session's language, set once from the launch URL. It has its own module so that tables can be loaded
 * without the UI.
 */
export const languageCode: LanguageCode = globalThis.location?.search === '?en' ? 'en' : 'cn';
