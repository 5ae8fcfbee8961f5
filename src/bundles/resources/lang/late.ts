import { byLanguage, type TextPack, type TextPairs } from '#main/lang/TextPairs';

const files = Object.values(
  import.meta.glob<{ texts?: TextPairs; codeTexts?: TextPairs }>('./features/**/*.ts', { eager: true }),
);

/** The texts of every file in `features`, for `lang.addTexts`. */
export const lateTexts: TextPack = {
  texts: byLanguage(files.map(({ texts = {} }) => texts)),
  codeTexts: byLanguage(files.map(({ codeTexts = {} }) => codeTexts)),
};
