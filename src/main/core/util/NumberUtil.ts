/** Parses numbers from table cells, which may hold numbers or strings. */
export class NumberUtil {
  /** Numbers are returned unchanged, including any fraction. Strings are parsed up to the first non-digit. */
  static stringToInt(cell: unknown, fallback = 0): number {
    if (typeof cell === 'number') return cell;
    const value = wholeNumber(String(cell));
    return Number.isNaN(value) ? fallback : value;
  }

  /** A string without a decimal point is parsed as an integer, so "1e3" is 1. */
  static stringToFloat(cell: unknown, fallback = 0): number {
    if (typeof cell === 'number') return cell;
    const text = String(cell);
    const value = text.includes('.') ? Number.parseFloat(text) : wholeNumber(text);
    return Number.isNaN(value) ? fallback : value;
  }

  /** Estimates a count that grows over time and is lower for later levels. */
  static getNumberThatIncreasesOverTime(_seed: number, levelId: number): number {
    const since2024 = Date.now() / 1000 - 1704038400;
    return Math.floor(since2024 * ((1000 - levelId) / 10000) ** 2 - 5000 * levelId);
  }
}

/** Parses a leading decimal or "0x" hexadecimal integer. Returns NaN if there is none. */
export function wholeNumber(text: string): number {
  // biome-ignore lint/correctness/useParseIntRadix: the base follows from the text
  return Number.parseInt(text);
}
