import type { LanguageCode } from '#main/lang/languageCode';

/** Source format of texts: [Chinese, English] by key. */
export type TextPairs = Readonly<Record<string, readonly [cn: string, en: string]>>;

/** The translations of one key. */
export type TextEntry = Partial<Record<LanguageCode, string>>;

/** Runtime format of texts: by key and language. */
export type TextEntries = Readonly<Record<string, TextEntry>>;

/** Texts loaded after those needed for login. */
export interface TextPack {
  texts: TextEntries;
  codeTexts: TextEntries;
}

/** The exports of a text file. */
export interface TextFile {
  texts?: TextPairs;
  codeTexts?: TextPairs;
}

export const packOf = (files: readonly TextFile[]): TextPack => ({
  texts: byLanguage(files.map(({ texts = {} }) => texts)),
  codeTexts: byLanguage(files.map(({ codeTexts = {} }) => codeTexts)),
});

/** Merges text files into the runtime format. Throws on a duplicate key. */
export function byLanguage(files: readonly TextPairs[]): TextEntries {
  const entries: Record<string, TextEntry> = {};
  for (const [key, [cn, en]] of files.flatMap((file) => Object.entries(file))) {
    if (Object.hasOwn(entries, key)) throw new Error(`The text "${key}" is defined twice`);
    entries[key] = { cn, en, kr: '', tw: '' };
  }
  return entries;
}
