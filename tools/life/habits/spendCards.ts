import { ItemCmpt } from '#game/city/cells/ItemCmpt';
import { owned } from '#game/city/items/purse';
import { FirstGiftItemCmpt } from '#game/recharge/gifts/FirstGiftItemCmpt';
import { Item } from '#main/player/items/Item';
import { labelsOn, screenOf, shown } from '../Person';
import type { Habit } from './Habit';

/** The Starter Gift and the month cards, which the player looks for, and the packs that open by themselves. */
const OFFERS = new Set(['firstGiftNew', 'specialOfferUI', 'tslb', 'skillZlUI']);
const ENTRIES = ['entry_fg', 'entry_Mcard'];
/** Texts show a gift card over this space. A month card that runs has more to say. */
const PRICE = /^\u2003\s*(\d+)$/;

/** Buys what is offered for gift cards, as long as they last. */
export const spendCards: Habit = {
  async act(player) {
    const question = shown('useCard');
    if (question) return player.tap(shown('confirm', question)!);
    const { reachable, visited } = player;
    const choice = shown('firstGiftNew')
      ?.getComponentsInChildren(FirstGiftItemCmpt)
      .find(({ clickFunt }) => clickFunt)
      ?.itemlist.getComponentsInChildren(ItemCmpt);
    if (choice?.every(({ cqselect }) => !cqselect?.active)) return player.tap(choice[0].node);
    const offer = reachable.find((node) => {
      const price = /buy/i.test(node.name) && labelsOn(node).join('').match(PRICE)?.[1];
      return (
        price && Number(price) <= cards() && OFFERS.has(screenOf(node).name) && player.isWorthTrying(node)
      );
    });
    if (offer) return player.tryOut(offer);
    const entry = reachable.find(({ name }) => ENTRIES.includes(name) && !visited.has(name));
    if (!entry || cards() === 0) return false;
    visited.add(entry.name);
    return player.tap(entry);
  },
};

const cards = (): number => owned(Item.vouchers);
