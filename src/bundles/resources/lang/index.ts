import { texts as common } from '#bundles/resources/lang/common';
import { texts as login } from '#bundles/resources/lang/login';
import { texts as time } from '#bundles/resources/lang/time';
import { byLanguage } from '#main/lang/TextPairs';

/** The texts that boot, login, server choice, notices and the standard tips need. The others are in `late.ts`. */
export const earlyTexts = byLanguage([common, login, time]);
