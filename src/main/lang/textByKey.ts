import { GlobalData } from '#main/core/config/GlobalData';

/** Puts each argument in place of the first placeholder ("%" and a lower-case letter) that is left. */
export function fillText(text: string, values: readonly unknown[]): string {
  // A function, because a replacement text would read "$&" and the like as commands.
  return values.reduce<string>((filled, value) => filled.replace(/%[a-z]/, () => String(value)), text);
}

/** A code text of the run's language with its placeholders filled in order; "" when there is none. */
export function textByKey(key: string, ...values: unknown[]): string {
  const text = GlobalData.g_currentLanguage[key];
  return typeof text === 'string' ? fillText(text, values) : '';
}

/** The code text "tranLabel" and the number. */
export function textByIndex(index: number | string, ...values: unknown[]): string {
  return textByKey(`tranLabel${index}`, ...values);
}
