// Descriptions of the older template's fashions.
import {
  getAttributeData,
  getAttributeRealValue,
  textByKeyConfig,
} from '#main/core/older/common/CommonFunctionEx';
import { Morv } from '#main/player/Morv';
import type { AttrIndexExcelData } from '#main/tables/older/ExcelAttrIndex';
import type { FashionExcelData } from '#main/tables/older/ExcelFashions';

/**
 * A key that is missing reads as undefined, which the functions below take as 0 or leave out.
 */
type Values = Readonly<Record<string, number | undefined>>;

const VALUE_NUMBERS = [1, 2, 3, 4, 5];

/** By calculation type. */
const formats: Readonly<Record<number, (value: number) => string>> = {
  1: (value) => String(Math.trunc(value)),
  // 25 becomes "2.50".
  2: (value) => (value / 10).toFixed(2),
  3: (value) => (value / 1000).toFixed(1),
};

/**
 * The cast only satisfies the type. The column that is read follows `k`, so 2 reads
 * `attrCalculateType2`.
 */
const calculationOf = (row: AttrIndexExcelData, k: number) =>
  row[`attrCalculateType${k}` as 'attrCalculateType1'];

/** Returns the fashion's values at the star that the player owns it at. */
export function getUpgradeFashionData({ fashionBase, fashionUpgrade }: FashionExcelData): Values {
  // A fashion that the player doesn't own gets the values of star 0, and so does a negative star.
  const star = Morv.myself.fashionData.getFashionByID(fashionBase.fashionId)?.star ?? 0;
  return fashionUpgrade[Math.max(0, star)];
}

export function makeFashionDesc(upgrade: Values, attributeId: number, skill: number): string {
  const row = getAttributeData(attributeId);
  if (!row) return '';
  let k = 0;
  return row.desc.replaceAll('%s', () => {
    // The counter rises with each placeholder, so for skill 1 the second `%s` takes `skill1Attr2`.
    // It has to rise before the next line, which picks the calculation type by the same number.
    const value = upgrade[`skill${skill}Attr${++k}`] ?? 0;
    const format = formats[calculationOf(row, k)];
    // With type 2, 25 gives "+2.50" and -25 gives "-2.50". Zero gets no plus, and a type without a
    // format leaves the placeholder empty.
    return format ? (value > 0 ? '+' : '') + format(value) : '';
  });
}

export function getFashionSingleAttribute(fashion: FashionExcelData, k: number): string {
  const attributeId = fashion.fashionBase[`attr${k}` as 'attr1'];
  // `k` picks both the attribute and the skill whose values fill its text.
  return attributeId ? makeFashionDesc(getUpgradeFashionData(fashion), attributeId, k) : '';
}

export function getFashionSkillDescription(fashion: FashionExcelData): string {
  const row = getAttributeData(fashion.fashionBase.attr1);
  const { skill1Attr1, skill1Attr2 } = getUpgradeFashionData(fashion);
  // Without a first value there is no text, even if the second one is set.
  if (!row || !skill1Attr1) return '';
  const values = skill1Attr2 ? [skill1Attr1, skill1Attr2] : [skill1Attr1];
  const real = values.map((value, i) => getAttributeRealValue(value, calculationOf(row, i + 1)));
  return textByKeyConfig(row.desc, ...real);
}

/** Returns the set values `attr1` to `attr5` as they are displayed. */
export function checkShowAttribute(row: AttrIndexExcelData, values: Values): number[] {
  // Zero and missing values are dropped, so an index in the result doesn't tell the number of the
  // attribute: if only `attr2` is set, it comes first.
  return VALUE_NUMBERS.flatMap((k) => {
    const value = values[`attr${k}`];
    if (!value) return [];
    const calculation = calculationOf(row, k);
    return calculation ? Math.floor(getAttributeRealValue(value, calculation)) : value;
  });
}
