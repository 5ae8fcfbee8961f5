/*
 * Holds the English code texts, built once on module load.
 */
import { codeTextsOf } from '#main/lang/codeTexts/index';

export const Language_en = codeTextsOf(1);
