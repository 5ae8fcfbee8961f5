/*
 * Checks that the text tables agree with each other and that the compiler knows their keys.
 */
import { expect, it } from 'vitest';
import { developerTexts } from '#bundles/resources/lang/developerTexts';
import { earlyTexts } from '#bundles/resources/lang/index';
import { lang } from '#main/lang/Language';
import { Language_ch } from '#main/lang/language_ch';
import { Language_en } from '#main/lang/language_en';
import { ready, type TextKey } from '#main/lang/TextKey';
import { byLanguage } from '#main/lang/TextPairs';
import { textByIndex, textByKey } from '#main/lang/textByKey';

// An expected error that does not occur is itself a compile error, so the type check proves the
// rejection. At run time format returns an unknown key unchanged, while the other two lookups
// return an empty text.
it('the compiler rejects a key that no table has', () => {
  // @ts-expect-error
  expect(lang.format('mial')).toBe('mial');
  // @ts-expect-error
  expect(textByKey('mail_titel')).toBe('');
  // @ts-expect-error
  expect(textByIndex(9999)).toBe('');
  // @ts-expect-error
  const lookup: Record<number, TextKey> = { 1: 'mial' };
  expect(lang.format(ready('Tom'))).not.toBe(lang.format(lookup[1]));
});

it('has each text in both languages', () => {
  const entries = Object.entries({ ...earlyTexts, ...developerTexts.texts, ...developerTexts.codeTexts });
  // An empty string counts as missing too.
  expect(entries.filter(([, { cn, en }]) => !cn || !en)).toEqual([]);
  expect(Object.keys(Language_en)).toEqual(Object.keys(Language_ch));
});

it('defines each key once', () => {
  expect(() => byLanguage([{ a: ['甲', 'A'] }, { a: ['乙', 'B'] }])).toThrow('"a" is defined twice');
  // Tables are merged by spreading, where a repeated key would silently replace the earlier text.
  expect(Object.keys(developerTexts.texts).filter((key) => key in earlyTexts)).toEqual([]);
  expect(Object.keys(developerTexts.codeTexts).filter((key) => key in Language_ch)).toEqual([]);
});
