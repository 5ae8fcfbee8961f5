import { randomInt } from '#engine/random';

const TEN_THOUSANDS = ['', '万', '亿', '万亿'];
const THOUSANDS = ['', 'K', 'M', 'G'];

type Splitter = (text: string | number | null | undefined) => string[];

/** Splits on the separator, keeping empty parts. An empty cell yields no parts. */
function splitter(separator: string): Splitter {
  return (text) => (text ? String(text).split(separator) : []);
}

/** Parses strings from table cells, and formats dates, durations and counts. */
export class StringUtil {
  static readonly stringToArray1 = splitter(',');
  static readonly stringToArray2 = splitter('|');
  static readonly stringToArray3 = splitter(':');
  static readonly stringToArray4 = splitter(';');
  static readonly stringToArray5 = splitter('_');

  /** Returns the fallback for an empty cell or the number 0. */
  static stringConvert(cell: unknown, fallback = ''): string {
    return cell && (cell as { length?: number }).length !== 0 ? String(cell) : fallback;
  }

  /** 32 random hexadecimal digits in groups of 8, 4, 4, 4 and 12. */
  static guid(): string {
    return 'xxxxxxxx-xxxx-xxxx-xxxx-xxxxxxxxxxxx'.replace(/x/g, () => randomInt(0, 16).toString(16));
  }

  /**
   * Replaces the first run of each token: y year, M month, d day, h hour, m minute, s second, q quarter, S
   * milliseconds. Runs of two or more letters are zero-padded.
   */
  static format(date: Date, pattern: string): string {
    const month = date.getMonth() + 1;
    const fields: [RegExp, number][] = [
      [/M+/, month],
      [/d+/, date.getDate()],
      [/h+/, date.getHours()],
      [/m+/, date.getMinutes()],
      [/s+/, date.getSeconds()],
      [/q+/, Math.ceil(month / 3)],
      [/S/, date.getMilliseconds()],
    ];
    const year = String(date.getFullYear());
    let text = pattern.replace(/y+/, (run) => year.slice(-run.length));
    for (const [run, value] of fields) {
      text = text.replace(run, (letters) =>
        letters.length > 1 ? String(value).padStart(2, '0') : String(value),
      );
    }
    return text;
  }

  static convertTime2HMS(milliseconds: number, width = 2): string {
    const seconds = Math.floor(milliseconds / 1000);
    const fields = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60];
    return fields.map((field) => StringUtil.prefixInteger(field, width)).join(':');
  }

  /** Hours are dropped. */
  static convertTime2MS(seconds: number, width = 2): string {
    const fields = [Math.floor(seconds / 60) % 60, Math.floor(seconds) % 60];
    return fields.map((field) => StringUtil.prefixInteger(field, width)).join(':');
  }

  /** Pads to exactly `width` characters; longer numbers lose their leading digits. */
  static prefixInteger(value: number | string, width: number): string {
    return ('0'.repeat(width - 1) + value).slice(-width);
  }

  static numberToTenThousand(value: number, decimals = 2): string {
    const power = unitPower(value, 10000);
    return power ? (value / 10000 ** power).toFixed(decimals) + TEN_THOUSANDS[power] : String(value);
  }

  // Nothing calls the members below

  /** Returns the shortest prefix that fills `width`. Characters above code 255 count as two. */
  static sub(text: string, width: number, ellipsis = false): string {
    const widthOf = (part: string) =>
      [...part].reduce((sum, char) => sum + (char.charCodeAt(0) > 255 ? 2 : 1), 0);
    if (widthOf(text) <= width) return text;
    let length = Math.floor(width / 2);
    while (widthOf(text.slice(0, length)) < width) length++;
    return text.slice(0, length) + (ellipsis ? '...' : '');
  }

  static numberToThousand(value: number, decimals = 2): string {
    const power = unitPower(value, 1000);
    if (!power) return String(value);
    const unit = 1000 ** power;
    return (value / unit).toFixed(value % unit ? decimals : 0) + THOUSANDS[power];
  }

  static numberTotPermil(value: number): string {
    return value.toLocaleString();
  }

  /** Characters above code 128 count as two. */
  static stringLen(text: string): number {
    let length = 0;
    for (let i = 0; i < text.length; i++) length += text.charCodeAt(i) > 128 ? 2 : 1;
    return length;
  }
}

/** The highest power of `base` not above the value, at most 3. */
function unitPower(value: number, base: number): number {
  let power = 0;
  while (power < 3 && base ** (power + 1) <= value) power++;
  return power;
}
