/*
 * Holds the Chinese code texts, built once on module load.
 */
import { codeTextsOf } from '#main/lang/codeTexts/index';

export const Language_ch = codeTextsOf(0);
