import { lang } from '#main/lang/Language';

/** Chinese names the tenths left to pay, other languages the percentage taken off. */
export function discountText(discount: number): string {
  const percent = Math.round(100 * discount);
  return lang.currentLanguage === 'cn' ? `${(100 - percent) / 10}${lang.format('zhe')}` : `-${percent}%`;
}
