import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';

const Deal = { discount: 1, cashback: 2 } as const;

/** A discount's value is the share of the full price in tenths, a cashback's is in percent. */
interface Terms {
  drType?: number;
  drValue?: number;
}

export function dealText({ drType, drValue }: Terms): string {
  if (!drValue) return '';
  if (drType === Deal.cashback) return `${lang.format('fanli')}\n${drValue}%`;
  if (drType !== Deal.discount) return '';
  return lang.currentLanguage === 'cn' ? drValue + lang.format('zhe') : `-${Math.floor(100 - 10 * drValue)}%`;
}

/** Shows a row's discount or cashback on its badge, or hides the badge. */
export function showDeal(badge: Node, label: Label, terms: Terms): void {
  const text = dealText(terms);
  badge.active = !!text;
  label.string = text;
}
