import { GlobalData } from '#main/core/config/GlobalData';
import type { TextNumber } from '#main/lang/codeTexts/index';
import { type CodeTextKey, type ReadyText, ready } from '#main/lang/TextKey';

/** Puts each argument in place of the first placeholder ("%" and a lower-case letter) that is left. */
export function fillText(text: string, values: readonly unknown[]): string {
  // A function, because a replacement text would read "$&" and the like as commands.
  return values.reduce<string>((filled, value) => filled.replace(/%[a-z]/, () => String(value)), text);
}

/** A code text of the run's language with its placeholders filled in order; "" when there is none. */
export function textByKey(key: CodeTextKey, ...values: unknown[]): ReadyText {
  const text = GlobalData.g_currentLanguage[key];
  return ready(typeof text === 'string' ? fillText(text, values) : '');
}

/** As `textByKey`, for a key that is made from outside data, such as a server's error code, and may have no text. */
export function textByAnyKey(key: string, ...values: unknown[]): ReadyText {
  return textByKey(key as CodeTextKey, ...values);
}

/** The code text "tranLabel" and the number. */
export function textByIndex(index: TextNumber | `${TextNumber}`, ...values: unknown[]): ReadyText {
  return textByKey(`tranLabel${index}`, ...values);
}
