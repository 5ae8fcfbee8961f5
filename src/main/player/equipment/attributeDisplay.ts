import Big from 'big.js';
import { fillInOrder } from '#main/lang/fillInOrder';
import { ExcelMSkills } from '#main/tables/skills/ExcelMSkills';

const WHOLE_ATTRIBUTES = [1, 2, 3, 4, 5, 6, ...Array.from({ length: 15 }, (_, i) => 23 + i)];

/** Divisors that convert stored values to displayed values, by attribute type. */
export const attributeDisplay = {
  Equip: {
    ...Object.fromEntries(WHOLE_ATTRIBUTES.map((type) => [type, 1])),
    default: 10,
  } as Readonly<Record<string | number, number>>,
  Gemstone: { default: 1000 },
};

export function equipDivisor(attrType: number): number {
  return attributeDisplay.Equip[attrType] ?? attributeDisplay.Equip.default;
}

/** Divides a stored value and rounds it to at most three decimals; halves round away from zero. */
export function formatAttribute(value: number, divisor: number): string {
  const quotient = value / divisor;
  if (!Number.isFinite(quotient) || Number.isInteger(quotient)) return String(quotient);
  return String(new Big(value).div(divisor).round(3, Big.roundHalfUp).toNumber());
}

const ids = (list: string): readonly string[] => list.split(' ');

/** Gems whose first value is a count or milliseconds. For all others it is per mille. */
export const numArrX = ids(
  '6018 6044 6045 6048 6050 6052 6055 6060 6062 6064 6065 6068 6069 6072 6075 6076 6077 6078 6080 6087 6088 6089 ' +
    '6090 6094 6095 6096 6098 6214 6215 6221 6222 6223 6224 6225 6226 6231 6239 6268 6274 6275 6269 6284 6286 6287 ' +
    '6288 6290 1001 1002 1005 1009 1010 1012 10101 10102 10103 10104 10105 10106 10107 10108 10110 10111 ' +
    '10114 10115',
);
/** The same for the second value. */
export const numArrY = ids(
  '6044 6049 6057 6060 6065 6068 6073 6075 6095 6096 6010 6098 6100 6116 6074 6058 6240 6243 6286 6290 6273 ' +
    '1001 1002 1003 1005 1009 1010 10101 10102 10103 10110 10114 10115',
);
/** The subset whose values are milliseconds. */
export const minutesX = ids('6050 6062 6064 6080 6088 6089 6090 6098 6239 6288 6290 10107 10111 10115');
export const minutesY = ids('6057 6073 6075 6100 6074 6058 6240 6290 1003');

/** Gems whose first value is a distance, with the skill whose reach it is a part of. */
const reachX: Readonly<Record<string, number>> = { 1013: 152, 1014: 164, 6097: 152, 10112: 152 };
/** The same for the second value. */
const reachY: Readonly<Record<string, number>> = { 6086: 137 };
/** Its value is a share of the skills' speed in the tables, and projectiles fly at twice that. */
const GUST = '6015';

/** Gems whose first value is a chance or a share of what is left. The battle takes it anew for each copy. */
const repeatedGems = ids(
  '6024 6026 6057 6058 6070 6074 6082 6084 6085 6232 6235 6238 6240 6242 6270 6280 10108',
);
const separateGems = [
  // Each copy does all that its text says, at its own time or place.
  ...ids('1005 1010 1012 6019 6045 6056 6062 6064 6075 6088 6233 6256 6263 6266 6277 6283'),
  ...ids('6049 6060 6065 6068 6072 6078 6095 6096 6098 6273 6290'),
  ...ids('10101 10102 10103 10106 10110 10114 10115'),
  // Only one copy counts.
  ...ids('1003 6050 6236 6243 6259 6261 6271 6278 6279 6281 6285 6288'),
];

/** Whether several copies of a gem do the same as one with the sum of their values. */
export const addsUp = (gemId: string): boolean =>
  !repeatedGems.includes(gemId) && !separateGems.includes(gemId);

/** Turns the summed values of equal copies of a gem into what the copies do together. */
export function jointValues(gemId: string, sums: readonly number[], copies: number): number[] {
  if (addsUp(gemId)) return [...sums];
  const [first, ...others] = sums.map((sum) => sum / copies);
  if (!repeatedGems.includes(gemId)) return [first, ...others];
  const certain = 100 * divisor(gemId, numArrX, minutesX);
  return [Math.round(certain * (1 - (1 - first / certain) ** copies)), ...others];
}

/** Fills {X} and {Y} in a gem's description, formatted as percentages, seconds or plain numbers. */
export function gemText(gemId: string, template: string, values: readonly number[]): string {
  if (!values.length) return '';
  const hasX = template.includes('{X}');
  const hasY = template.includes('{Y}');
  const shown = values.map((value, i) => {
    if (hasX && i === 0) return ofReach(reachX[gemId], value) ?? value / divisor(gemId, numArrX, minutesX);
    return hasY ? (ofReach(reachY[gemId], value) ?? value / divisor(gemId, numArrY, minutesY)) : value;
  });
  return fillInOrder(template, shown);
}

/** Returns a distance in percent of a skill's reach, or nothing without a skill. */
function ofReach(skillId: number | undefined, distance: number): number | undefined {
  const skill = skillId && ExcelMSkills.Inst.getSkillById(skillId);
  return skill ? Math.round((1000 * distance) / skill.range) / 10 : undefined;
}

function divisor(gemId: string, plain: readonly string[], milliseconds: readonly string[]): number {
  if (gemId === GUST) return 20;
  if (milliseconds.includes(gemId)) return 1000;
  return plain.includes(gemId) ? 1 : 10;
}
