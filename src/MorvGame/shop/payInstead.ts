import { type Cost, diamonds } from '#game/city/items/purse';
import { lang } from '#main/lang/Language';
import { stackText } from '#main/lang/stackText';
import type { ReadyText } from '#main/lang/TextKey';
import { itemConfigs } from '#main/tables/initConfig';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

/**
 * Runs `pay` once the player agrees, or at once if they don't want to be asked again in this session. An agreement to
 * a price doesn't cover a higher one.
 */
export function askToPay(question: ReadyText, silencedBy: string, pay: () => void, price?: number): void {
  const key = price === undefined ? silencedBy : `${silencedBy}:${price}`;
  if (isSilenced(silencedBy, price)) pay();
  else TipsMgr.show6(lang.format('tip'), question, lang.format('sure'), key, pay);
}

function isSilenced(kind: string, price = 0): boolean {
  return UIMgrCmpt.Instance.SaveOnce.some((key) => {
    const [silenced, agreed = Number.POSITIVE_INFINITY] = key.split(':');
    return silenced === kind && price <= Number(agreed);
  });
}

/**
 * Asks before one tap buys something with diamonds, since the same button may have been free a moment ago. What
 * costs nothing isn't asked about.
 */
export function askToBuy(name: string, price: number, silencedBy: string, buy: () => void): void {
  if (!price) {
    buy();
    return;
  }
  const key = name ? 'card_buyNamed' : 'card_buyThis';
  askToPay(lang.format(key, { val: diamondsText(price), name }), silencedBy, buy, price);
}

export const diamondsText = (count: number): string => textOf(diamonds(count));

/** Asks before something else is spent because the keys are short: the button for both is the same. */
export function payInstead(keys: Cost, price: Cost, pay: () => void): void {
  const question = lang.format('payInstead', { val: textOf(price), val2: textOf(keys) });
  askToPay(question, `payInsteadOf_${keys.id}`, pay, price.count);
}

const textOf = ({ id, count }: Cost): string => stackText(itemConfigs.GetConfig(id)?.name ?? '', count);
