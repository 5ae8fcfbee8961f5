import { GlobalData } from '#main/core/config/GlobalData';
import type { TextNumber } from '#main/lang/codeTexts/index';
import { type CodeTextKey, type ReadyText, ready } from '#main/lang/TextKey';

/** Replaces each placeholder ("%" plus a lower-case letter) with the next value. */
export function fillText(text: string, values: readonly unknown[]): string {
  // Uses a replacer function, because a replacement string would expand patterns such as "$&".
  return values.reduce<string>((filled, value) => filled.replace(/%[a-z]/, () => String(value)), text);
}

/** Returns the localised code text with its placeholders filled in order, or "" if there is none. */
export function textByKey(key: CodeTextKey, ...values: unknown[]): ReadyText {
  const text = GlobalData.g_currentLanguage[key];
  return ready(typeof text === 'string' ? fillText(text, values) : '');
}

/**
 * Like `textByKey`, for keys built from external data, such as a server error code, that may have no text.
 */
export function textByAnyKey(key: string, ...values: unknown[]): ReadyText {
  return textByKey(key as CodeTextKey, ...values);
}

/** Returns the code text keyed "tranLabel" plus the index. */
export function textByIndex(index: TextNumber | `${TextNumber}`, ...values: unknown[]): ReadyText {
  return textByKey(`tranLabel${index}`, ...values);
}
