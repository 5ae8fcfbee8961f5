import type { Node } from '#engine/Node';
import { owned } from '#game/city/items/purse';
import { RewardBoxCmpt } from '#game/shop/boxes/RewardBoxCmpt';
import { ShopItemCmpt } from '#game/shop/page/ShopItemCmpt';
import { MainTask } from '#main/net/contracts/tasks';
import { Item } from '#main/player/items/Item';
import { isAskedFor } from '../mainTask';
import { shown, textsOn } from '../Person';
import type { Player } from '../Player';
import type { Habit } from './Habit';

/** What is worth diamonds, the most urgent first: drawings, scrolls, and what strengthens the wall. */
const WISHES: readonly string[] = [Item.drawings, Item.scrolls, Item.wallStones, Item.wallRunes];
/** The price of the few coins that are bought for a task. */
const COINS_PRICE = 50;
const QUICK = 0.1;
/** Diamonds that are kept for the workshop. */
const SAVINGS = 200;
/** More than a day's wishes and stamina cost. Only what is left over goes into chests. */
const DAILY_NEEDS = 1000;

/** Buys as much of the wishes as the diamonds last for, while the shop shows them. */
export const shop: Habit = {
  async act(player) {
    const counter = shown('CommonCountRestricted');
    if (counter) return buyMost(player, counter);
    // What follows is bought with one tap, so the game asks whether it was meant.
    const question = (shown('rewardBox') ?? shown('shopUI')) && shown('Tips4');
    if (question) return player.tap(shown('btn2', question)!);
    const chest = shown('rewardBox')?.getComponent(RewardBoxCmpt);
    if (chest?.btn10.node.isLive && paysForTen(chest))
      return player.isWorthTrying(chest.btn10.node) && player.tryOut(chest.btn10.node);
    const offers = player.reachable.flatMap((node) => {
      const offer = node.name === 'btn_Buy' && node.parent?.getComponent(ShopItemCmpt);
      if (!offer) return [];
      const price = Number(offer.buyPrice.string);
      const rank = WISHES.indexOf(offer.itemId ?? '');
      const isTask =
        offer.itemId === Item.coins && price <= COINS_PRICE && isAskedFor(MainTask.coinPurchases);
      return (rank >= 0 || isTask) && price <= spendable() ? [{ node, rank }] : [];
    });
    const best = offers.sort((a, b) => a.rank - b.rank)[0];
    return !!best && player.isWorthTrying(best.node) && player.tryOut(best.node);
  },
};

const spendable = (): number => owned(Item.diamonds) - SAVINGS;

/** The button shows the keys, as in "12/10", or else the price in diamonds. */
function paysForTen({ buyPrice10 }: RewardBoxCmpt): boolean {
  const [first, needed] = buyPrice10.string.split('/').map(Number);
  return needed ? first >= needed : first <= spendable() - DAILY_NEEDS;
}

/** Asks for everything on offer, and for less until the price can be paid. */
async function buyMost(player: Player, counter: Node): Promise<boolean> {
  const [most, less, buy] = ['max', 'minus', 'onTapBuy'].map((name) => counter.find(name)!);
  const price = () => Number(textsOn(buy));
  const budget = shown('exchangeShopUI') ? owned(Item.starDiamonds) : spendable();
  await player.tap(most);
  for (let before = Number.POSITIVE_INFINITY; price() > budget && price() < before; ) {
    before = price();
    await player.tap(less, QUICK);
  }
  return player.tap(price() <= budget ? buy : counter.find('BtnClose')!);
}
