/*
 * Builds addition and division by giving decimal both a decimal-object version and a
 * plain-operator version.
 */
import { decimal } from '#main/core/util/decimals';

export { exactDifference as bigNumberSub, exactProduct as bigNumberMut } from '#main/core/util/decimals';

export const bigNumberAdd = decimal(
  (a, b) => a.plus(b),
  (a, b) => a + b,
);
export const bigNumberDev = decimal(
  (a, b) => a.div(b),
  (a, b) => a / b,
);
