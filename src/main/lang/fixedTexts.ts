/** English for the fixed Chinese texts that layouts carry, by the whole text. */
export const fixedTexts: Readonly<Record<string, string>> = {};
