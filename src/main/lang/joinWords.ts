import { lang } from '#main/lang/Language';

/** Joins words or a caption and its value, which only English parts by a blank. */
export const joinWords = (...words: string[]): string => words.join(lang.currentLanguage === 'en' ? ' ' : '');
