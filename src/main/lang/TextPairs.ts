import type { LanguageCode } from '#main/lang/languageCode';

/** Texts as they are written: by key, Chinese then English. */
export type TextPairs = Readonly<Record<string, readonly [cn: string, en: string]>>;

/** The texts of one key. */
export type TextEntry = Partial<Record<LanguageCode, string>>;

/** Texts as they are delivered: by key and language. */
export type TextEntries = Readonly<Record<string, TextEntry>>;

/** Texts that are loaded later than those of the login. */
export interface TextPack {
  texts: TextEntries;
  codeTexts: TextEntries;
}

/** Merges text files into the delivered form. Throws on a key that two of them define. */
export function byLanguage(files: readonly TextPairs[]): TextEntries {
  const entries: Record<string, TextEntry> = {};
  for (const [key, [cn, en]] of files.flatMap((file) => Object.entries(file))) {
    if (Object.hasOwn(entries, key)) throw new Error(`The text "${key}" is defined twice`);
    entries[key] = { cn, en, kr: '', tw: '' };
  }
  return entries;
}
