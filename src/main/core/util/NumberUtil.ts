/** Reads numbers from data cells, which hold them as numbers or as text. */
export class NumberUtil {
  /** Numbers stay as they are, fraction included; of a text the leading whole number counts. */
  static stringToInt(cell: unknown, fallback = 0): number {
    if (typeof cell === 'number') return cell;
    const value = wholeNumber(String(cell));
    return Number.isNaN(value) ? fallback : value;
  }

  /** A text without a point reads as a whole number, so "1e3" is 1. */
  static stringToFloat(cell: unknown, fallback = 0): number {
    if (typeof cell === 'number') return cell;
    const text = String(cell);
    const value = text.includes('.') ? Number.parseFloat(text) : wholeNumber(text);
    return Number.isNaN(value) ? fallback : value;
  }

  /** A count that grows with time and is lower for later levels; shown when the server has none. */
  static getNumberThatIncreasesOverTime(_seed: number, levelId: number): number {
    const since2024 = Date.now() / 1000 - 1704038400;
    return Math.floor(since2024 * ((1000 - levelId) / 10000) ** 2 - 5000 * levelId);
  }
}

/** The leading whole number of a text, decimal or behind "0x"; not-a-number without one. */
export function wholeNumber(text: string): number {
  // biome-ignore lint/correctness/useParseIntRadix: the base follows from the text
  return Number.parseInt(text);
}
