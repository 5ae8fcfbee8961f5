import { MathUtils } from '#main/core/util/MathUtils';
import { lang } from '#main/lang/Language';

/** Words the share taken off a price. Chinese names the tenths left to pay, other languages the percentage off. */
export function discountText(shareOff: number | undefined): string {
  if (!shareOff) return '';
  if (lang.currentLanguage === 'cn') return MathUtils.fixedRound(10 - 10 * shareOff, 2) + lang.format('zhe');
  return `-${MathUtils.fixedRound(100 * shareOff, 2)}%`;
}
