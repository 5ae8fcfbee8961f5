/*
 * Checks the small helpers that turn values into other forms: table cells into numbers, texts and
 * lists, counts and times into readable text, and objects or marked texts into plain data. Most
 * tests are tables of inputs and exact results, which fix the edge cases that callers may depend
 * on, such as what counts as empty and whether a number is cut or rounded. The format of large
 * counts depends on the current language, which is shared state, so it is put back after every
 * test.
 */
import { afterEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { ArrayUtil } from '#main/core/older/ArrayUtil';
import { BitUtil } from '#main/core/older/BitUtil';
import { CurrencyUtil } from '#main/core/util/CurrencyUtil';
import { JsonUtil } from '#main/core/util/JsonUtil';
import { NumberUtil } from '#main/core/util/NumberUtil';
import { StringUtil } from '#main/core/util/StringUtil';
import { StringUtils } from '#main/core/util/StringUtils';
import { Utils } from '#main/core/util/Utils';
import { lang } from '#main/lang/Language';

const initial = lang.currentLanguage;

afterEach(() => {
  Object.assign(lang, { currentLanguage: initial });
});

describe('cells', () => {
  // The columns are the cell, its whole number and its decimal number, with 9 as the fallback.
  // Reading stops at the first character that doesn't fit, so "1.5e3" is 1 as a whole number and
  // 1500 as a decimal. A cell that is already a number passes unchanged, even 2.7 as a whole
  // number. A list is read by its first entry.
  it.each([
    ['  42', 42, 42],
    ['+7', 7, 7],
    ['12abc', 12, 12],
    ['1.9', 1, 1.9],
    ['-3.70', -3, -3.7],
    ['.5', 9, 0.5],
    ['1e3', 1, 1],
    ['1.5e3', 1, 1500],
    ['0x1A', 26, 26],
    ['0x1.8', 1, 0],
    ['2.5kg', 2, 2.5],
    ['-', 9, 9],
    ['.', 9, 9],
    ['  ', 9, 9],
    ['', 9, 9],
    ['text', 9, 9],
    [2.7, 2.7, 2.7],
    [0, 0, 0],
    [null, 9, 9],
    [undefined, 9, 9],
    [false, 9, 9],
    [[], 9, 9],
    [[3, 4], 3, 3],
  ])('hold %j as the numbers %f and %f', (cell, whole, decimal) => {
    expect([NumberUtil.stringToInt(cell, 9), NumberUtil.stringToFloat(cell, 9)]).toEqual([whole, decimal]);
  });

  // The number 0 counts as empty and gives the default, although the number readers above accept
  // it.
  it.each([
    [0, 'x'],
    [5, '5'],
    ['', 'x'],
    [null, 'x'],
    [[], 'x'],
    [[1, 2], '1,2'],
    [true, 'true'],
  ])('hold %j as the text %s', (cell, text) => {
    expect(StringUtil.stringConvert(cell, 'x')).toBe(text);
  });

  it('hold lists', () => {
    // A separator at the end adds an empty last entry, while an empty text gives an empty list.
    expect([
      StringUtil.stringToArray2('1|2|'),
      StringUtil.stringToArray5(''),
      StringUtil.stringToArray1('a'),
    ]).toEqual([['1', '2', ''], [], ['a']]);
    expect([JsonUtil.convertToArray([1]), JsonUtil.convertToArray('[1]')]).toEqual([[1], []]);
    // Empty brackets give a list with one 0, and only null gives an empty list. Entries that
    // aren't numbers become NaN and are not dropped.
    expect(['[3, 4]', '[1,2.5,x]', '[]', null].map(JsonUtil.stringConvertToArray)).toEqual([
      [3, 4],
      [1, 2.5, Number.NaN],
      [0],
      [],
    ]);
    // Index 2 is one past the end of two entries, so the fallback is returned.
    expect([ArrayUtil.getValueInArray(2, [1, 2], 9), ArrayUtil.getValueInArray(0, [], 9)]).toEqual([9, 9]);
  });
});

describe('counts', () => {
  // Digits are cut and not rounded: 123,456 is 12.3456万 and reads 12.34万. Larger values lose
  // decimals, from 12.34 to 123.4 to 1234. Abbreviation starts at 100,000, and 万亿 is the largest
  // unit, so 2e16 reads 20000万亿.
  const chinese: [number, string][] = [
    [99_999, '99999'],
    [100_000, '10万'],
    [123_456, '12.34万'],
    [1_050_000, '105万'],
    [1_234_567, '123.4万'],
    [12_345_678, '1234万'],
    [123_456_789, '12345万'],
    [1_000_000_000, '10亿'],
    [1_234_567_890, '12.34亿'],
    [12_345_678_901, '123.4亿'],
    [123_456_789_012, '1234亿'],
    [12_345_678_901_234, '12.34万亿'],
    [2e16, '20000万亿'],
  ];
  // English starts to abbreviate at 10,000 and keeps one decimal, also cut: 12,345 reads 12.3K.
  const english: [number, string][] = [
    [9_999, '9999'],
    [10_000, '10K'],
    [12_345, '12.3K'],
    [10_000_000, '10M'],
    [12_345_678_901, '12.3B'],
    [1e16, '10000T'],
    [2.55e16, '25.5P'],
  ];

  it('grow with time when they are estimated, and are lower for later levels', () => {
    // The estimate depends on the current time, so the clock is fixed. The restore is registered
    // before the check and so runs even if that fails.
    const clock = vi.spyOn(Date, 'now').mockReturnValue(1_735_660_800_000);
    onTestFinished(() => clock.mockRestore());
    expect([1, 2].map((level) => NumberUtil.getNumberThatIncreasesOverTime(0, level))).toEqual([
      310_591, 304_960,
    ]);
  });

  it.each(chinese)('%i reads %s in Chinese', (value, text) => {
    Object.assign(lang, { currentLanguage: 'cn' });
    expect(Utils.propertyNumberToString(value)).toBe(text);
    // In Chinese both functions must agree on every value.
    expect(CurrencyUtil.formatNumberToWanOrOriginal(value)).toBe(text);
  });

  it.each(english)('%i reads %s in English', (value, text) => {
    Object.assign(lang, { currentLanguage: 'en' });
    expect(Utils.propertyNumberToString(value)).toBe(text);
  });

  // These formats round instead of cutting, so 123,456 reads 12.35万 here. Whole thousands are
  // written without decimals, others with two. Zeros are removed only after a decimal point, so
  // "100" stays.
  it.each([
    [StringUtil.numberToTenThousand, 9_999, '9999'],
    [StringUtil.numberToTenThousand, 10_000, '1.00万'],
    [StringUtil.numberToTenThousand, 123_456, '12.35万'],
    [StringUtil.numberToTenThousand, 1e12, '1.00万亿'],
    [StringUtil.numberToTenThousand, 2e16, '20000.00万亿'],
    [StringUtil.numberToThousand, 2_000, '2K'],
    [StringUtil.numberToThousand, 2_500, '2.50K'],
    [CurrencyUtil.numberToThousandEN, 5_000_000, '5000K'],
    [CurrencyUtil.numberToThousandEN, 12_345_678, '12.35M'],
    [CurrencyUtil.removeTrailingZeros, '2.500', '2.5'],
    [CurrencyUtil.removeTrailingZeros, '3.000', '3'],
    [CurrencyUtil.removeTrailingZeros, '100', '100'],
  ] as [(value: number | string) => string, number | string, string][])(
    '%o of %s is %s',
    (format, value, text) => {
      expect(format(value)).toBe(text);
    },
  );
});

describe('times', () => {
  // 3725 seconds are 1 hour, 2 minutes and 5 seconds, and the hour is simply left out.
  it.each([
    [125, '02:05'],
    [3725, '02:05'],
  ])('%i s are %s without the hours', (seconds, text) => {
    expect(StringUtil.convertTime2MS(seconds)).toBe(text);
  });

  it.each([
    [61_000, '00:01:01'],
    [72_000_000, '20:00:00'],
  ])('%i ms are %s', (milliseconds, text) => {
    expect(StringUtil.convertTime2HMS(milliseconds)).toBe(text);
  });

  // Months count from 0 in the Date constructor, so 4 is May, which lies in quarter 2. S gives the
  // 7 milliseconds, and doubled letters add a leading zero.
  it.each([
    ['yyyy-MM-dd hh:mm:ss', '2024-05-09 13:07:05'],
    ['yy/M/d', '24/5/9'],
    ['ddss', '0905'],
    ['q S', '2 7'],
  ])('follow the pattern %s', (pattern, text) => {
    expect(StringUtil.format(new Date(2024, 4, 9, 13, 7, 5, 7), pattern)).toBe(text);
  });
});

describe('texts', () => {
  it('are filled by name or by number, as the values are written', () => {
    // Zero is a value and is filled in, while a name without a value keeps its braces.
    expect(StringUtils.formatKey('{a} of {b}, {none}', { a: '$&', b: 0 })).toBe('$& of 0, {none}');
    // Inserted values are not searched again, so a value that itself looks like {0} stays as
    // written.
    expect(StringUtils.format('{1}{0}{1}', 'a', '{0}')).toBe('{0}a{0}');
  });

  // A Chinese character counts as two and a Latin letter as one. Three characters just fit a width
  // of 6, while four need 8 and are cut to three with dots.
  it.each([
    ['守城战', 6, '守城战'],
    ['守城战争', 6, '守城战...'],
    ['abcdef', 4, 'abcd...'],
    ['a守城', 4, 'a守城...'],
  ])('%s fits the width %i as %s', (text, width, shown) => {
    expect(StringUtil.sub(text, width, true)).toBe(shown);
  });

  it('are cut, filled, split and joined', () => {
    // Too many digits are cut from the front here, whereas supplement leaves a longer number
    // whole.
    expect(StringUtil.prefixInteger(123, 2)).toBe('23');
    expect([StringUtils.supplement(7, 3), StringUtils.supplement(1234, 3)]).toEqual(['007', '1234']);
    expect([StringUtils.stringCut('abcdef', 3), StringUtils.splitBySize('abcde', 2)]).toEqual([
      'abc...',
      ['ab', 'cd', 'e'],
    ]);
    // The third argument starts a new line after every two entries. An empty list gives null and
    // not an empty text.
    expect([StringUtils.join([1, 2, 3, 4, 5], ',', 2), StringUtils.join([], ',')]).toEqual([
      '1,2\n3,4\n5',
      null,
    ]);
  });

  it.each(['', ' a', 'a ', 'equip'])('"%s" is no name for a player', (text) => {
    // With this entry, "equip" is a key of the translations and therefore refused as a name. The
    // table is shared, so it is removed again at the end.
    lang.translate = { equip: { cn: '装备' } };
    expect(StringUtils.isInValidInput(text)).toBe(true);
    expect(StringUtils.isInValidInput('player')).toBe(false);
    lang.translate = undefined;
  });
});

describe('lists and bits', () => {
  it('treats numbers and their texts as one', () => {
    // The first of two equal entries is kept, so the number 1 stays and the text "1" goes.
    expect(ArrayUtil.noRepeated([1, '1', 2, 1])).toEqual([1, 2]);
    const list = ['1', '2'];
    ArrayUtil.removeItem(list, 2);
    expect(list).toEqual(['1']);
  });

  it('shuffles without losing anything', () => {
    const list = Array.from({ length: 50 }, (_, i) => i);
    const shuffled = ArrayUtil.confound(list);
    // The shuffled list is a separate one, so the original still has its order for both
    // comparisons. Fifty entries make it practically impossible that a shuffle changes nothing.
    expect(shuffled).not.toEqual(list);
    expect(shuffled.sort((a, b) => a - b)).toEqual(list);
  });

  it('checks bits', () => {
    // The highest flag is a positive number, although shifting 1 by 31 places in JavaScript gives
    // a negative one.
    expect(BitUtil.BitFlag32).toBe(2 ** 31);
    expect(
      [BitUtil.BitFlag01, BitUtil.BitFlag02, BitUtil.BitFlag03].map((f) => BitUtil.checkBitFlag(5, f)),
    ).toEqual([true, false, true]);
    expect(BitUtil.checkBitFlag(-1, BitUtil.BitFlag32)).toBe(false);
  });
});

describe('objects', () => {
  it('take over fields, but neither empty ones nor functions unless asked', () => {
    // The inherited field lives on the prototype and must be copied as well.
    const source = Object.assign(Object.create({ inherited: 1 }), { own: 2, none: null, method: () => {} });
    const target = { own: 0, none: 'kept' };
    expect(Utils.injectProp(target, source)).toBe(true);
    expect(target).toEqual({ own: 2, none: 'kept', inherited: 1 });
    // The two last arguments lift the filters, so null now overwrites "kept" and the function is
    // taken over.
    Utils.injectProp(target, source, null, false, false);
    expect(target).toMatchObject({ none: null, method: expect.any(Function) });
    expect(Utils.injectProp(target, null)).toBe(false);
  });

  it('are combined and compared', () => {
    // An empty text doesn't overwrite an existing value, and inherited fields count like own ones.
    expect(Utils.combineProp({ a: 1 }, { a: '', b: 2 })).toEqual({ a: 1, b: 2 });
    expect(Utils.combineProp(Object.create({ a: 1 }), { b: 2 })).toEqual({ a: 1, b: 2 });
    // Values are compared loosely, so 1 and "1" are no change and the result is null. Otherwise
    // only changed and new fields are returned.
    expect([Utils.getDirtyData({ a: 1 }, { a: '1' }), Utils.getDirtyData({ a: 1 }, { a: 2, b: 3 })]).toEqual([
      null,
      { a: 2, b: 3 },
    ]);
  });

  it('come out of addresses and marked texts', () => {
    expect(Utils.parseQuery('a=1&b')).toEqual({ a: '1', b: undefined });
    // The name ends at the first dot, and a text without a dot has none.
    expect([Utils.getFileName('a.b.c'), Utils.getFileName('none')]).toEqual(['a', '']);
    // A bracket without a bar holds only a colour, so its entry has a style but no text.
    expect(Utils.parseColorTextFlow('x[red|ff0000]y[00ff00]')).toEqual([
      { text: 'x' },
      { text: 'red', style: { textColor: 0xff0000 } },
      { text: 'y' },
      { style: { textColor: 0x00ff00 } },
    ]);
    expect(Utils.parsingHTMLRichText('a<span style="color:#ff0000">b</span>c', '#000000')).toBe(
      '<color=#000000>a</c><color=#ff0000>b<color=#000000>c</c>',
    );
    expect(Utils.parseHtmlText('a<b style="color:#F00;size:1">b</b>')).toBe('<color=#FFFFFF>ab</c>');
  });

  it('leave lists', () => {
    const list = [1, 2, 3];
    // The list is changed in place, and the removed entries are returned. A value that isn't there
    // gives an empty list and changes nothing.
    expect([Utils.DelArr(list, 2), Utils.DelArr(list, 9), list]).toEqual([[2], [], [1, 3]]);
    expect(Utils.RandomSort([1])).toEqual([1]);
    // Sorted before comparing, because the order is random and only the content is certain.
    expect(Utils.RandomSort([3, 1, 2]).sort()).toEqual([1, 2, 3]);
  });
});
