/*
 * Offers one sample of the older rules dialog, whose texts are looked up when it opens.
 */
import { openRuleTips } from '#game/city/tips/older/openRuleTips';
import { textByKey } from '#main/lang/textByKey';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  RuleTips: {
    open: () => openRuleTips(textByKey('castle_gemstone_tips_1'), textByKey('castle_gemstone_tips_4')),
  },
};
