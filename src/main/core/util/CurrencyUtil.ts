import { Utils } from '#main/core/util/Utils';

const THOUSANDS = ['', 'K', 'M', 'B', 'T'];

/** Formats resource amounts for display. */
export class CurrencyUtil {
  static numberToThousandCN(value: number, _decimals = 2): string {
    return Utils.propertyNumberToString(value);
  }

  static formatNumberToWanOrOriginal(value: number): string {
    return Utils.propertyNumberToString(value);
  }

  // Nothing calls the members below

  /** Values below ten of a unit use the next smaller unit, unrounded: 5000K, not 5M. */
  static numberToThousandEN(value: number, decimals = 2): string {
    if (value < 10000) return String(value);
    let power = 1;
    while (1000 ** (power + 1) <= value) power++;
    const unit = 1000 ** power;
    if (value < 10 * unit) return value / 1000 ** (power - 1) + THOUSANDS[power - 1];
    return (value / unit).toFixed(decimals) + THOUSANDS[power];
  }

  static removeTrailingZeros(value: number | string): string {
    return String(value)
      .replace(/(\.\d*?)0+$/, '$1')
      .replace(/\.$/, '');
  }
}
