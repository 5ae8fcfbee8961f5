import { packOf, type TextFile } from '#main/lang/TextPairs';

export const featureFiles = Object.values(import.meta.glob<TextFile>('./features/**/*.ts', { eager: true }));

/** The texts of every file in `features`, for `lang.addTexts`. */
export const lateTexts = packOf(featureFiles);
