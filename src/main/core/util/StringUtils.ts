import { randomInt } from '#engine/random';
import { lang } from '#main/lang/Language';

const chars = '0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ';

/** Template formatting with brace placeholders, and small string helpers. */
export class StringUtils {
  static readonly chars = chars;
  static readonly zeros: readonly string[] = Array.from({ length: 10 }, (_, i) => '0'.repeat(i + 1));

  /** Fills "{name}" placeholders. Those without a value are left unchanged. */
  static formatKey(template: string | null | undefined, values: Readonly<Record<string, unknown>>): string {
    if (!template) return '';
    return template.replace(/\{([^}]+)\}/g, (place, name) => (name in values ? String(values[name]) : place));
  }

  /** Fills "{0}", "{1}" and so on. */
  static format(template: string, ...values: unknown[]): string {
    return StringUtils.formatApply(template, values);
  }

  static formatApply(template: string, values: readonly unknown[]): string {
    return values.reduce<string>(
      (text, value, i) => text.replaceAll(`{${i}}`, () => String(value)),
      template,
    );
  }

  static repeat(text: string, times: number): string {
    return text.repeat(times);
  }

  static trim(text: string): string {
    return text.trim();
  }

  // Nothing calls the members below

  /** If `lineLength` is set, inserts a line break instead of the separator after every `lineLength` items. */
  static join(list: readonly unknown[] | null | undefined, separator: string, lineLength = 0): string | null {
    if (!list?.length) return null;
    if (!lineLength) return list.join(separator);
    return list.reduce<string>((text, item, i) => {
      if (i === 0) return String(item);
      return text + (i % lineLength ? separator : '\n') + item;
    }, '');
  }

  static isEmpty(text: string | null | undefined): boolean {
    return !text;
  }

  static makeRandomString(length: number): string {
    return Array.from({ length }, () => chars[randomInt(0, chars.length)]).join('');
  }

  static makeRandomIntString(length: number): string {
    return Array.from({ length }, () => randomInt(0, 10)).join('');
  }

  static stringCut(text: string, length: number, suffix = '...'): string {
    return text.length > length ? text.slice(0, length) + suffix : text;
  }

  /** Pads to `width` with at most ten leading zeros. */
  static supplement(value: number | string, width: number): string {
    const text = String(value);
    return text.length < width ? StringUtils.zeros[width - text.length - 1] + text : text;
  }

  static splitBySize(text: string, size: number): string[] {
    return Array.from({ length: Math.ceil(text.length / size) }, (_, i) =>
      text.slice(i * size, (i + 1) * size),
    );
  }

  static isBlank(text: string | null | undefined): boolean {
    return !text?.trim();
  }

  /** Rejects player input that would be interpreted as a text key. */
  static isInValidInput(text: string | null | undefined): boolean {
    return !text || text.startsWith(' ') || text.endsWith(' ') || lang.hasKey(text);
  }
}
