/** The keys of the interface's texts. Each file of `bundles/resources/lang` adds its own. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface TextKeys {}

/** The keys of `textByKey`. A feature's text file adds those of its export `codeTexts`. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface CodeTextKeys {}

export type TextKey = TextKeys[keyof TextKeys];
export type CodeTextKey = CodeTextKeys[keyof CodeTextKeys];

/** A text in the player's language. `lang.format` and `textByKey` return one; `ready` marks any other. */
export type ReadyText = string & { readonly isReady: true };

/** What labels, buttons and tips show: the text of a key, a ready text, or nothing. */
export type Wording = TextKey | ReadyText | '';

/** Marks a text that is no key: a name, a number, a text of the static data or of the server. */
export const ready = (text: string | number | null | undefined): ReadyText => String(text ?? '') as ReadyText;
