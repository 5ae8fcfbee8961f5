/** UI text keys. Each file in `bundles/resources/lang` adds its own. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface TextKeys {}

/** Keys for `textByKey`. A feature's text file adds the keys of its `codeTexts` export. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface CodeTextKeys {}

export type TextKey = TextKeys[keyof TextKeys];
export type CodeTextKey = CodeTextKeys[keyof CodeTextKeys];

/**
 * A string already in the player's language. `lang.format` and `textByKey` return one; `ready` casts any
 * other.
 */
export type ReadyText = string & { readonly isReady: true };

/** Text accepted by labels, buttons and tips: a text key, a ready text or an empty string. */
export type Wording = TextKey | ReadyText | '';

/**
 * Marks a value as display text rather than a key: a name, a number, or text from the static data or the
 * server.
 */
export const ready = (text: string | number | null | undefined): ReadyText => String(text ?? '') as ReadyText;
