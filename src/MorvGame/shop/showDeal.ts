import type { Node } from '#engine/Node';
import type { Label } from '#engine/widgets/Label';
import { lang } from '#main/lang/Language';

export const Deal = { discount: 1, value: 2 } as const;

/** A discount is the price in tenths of the full price; a value is the goods' worth in percent of the price. */
export interface Terms {
  drType?: number;
  drValue?: number;
}

export function dealText({ drType, drValue }: Terms): string {
  if (!drValue) return '';
  if (drType === Deal.value) return `${drValue}%`;
  if (drType !== Deal.discount) return '';
  return lang.currentLanguage === 'cn' ? drValue + lang.format('zhe') : `-${Math.floor(100 - 10 * drValue)}%`;
}

/** Shows a row's discount or value on its badge, or hides the badge. */
export function showDeal(badge: Node, label: Label, terms: Terms): void {
  const text = dealText(terms);
  badge.active = !!text;
  label.string = text;
}
