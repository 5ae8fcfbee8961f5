import { stage } from '#engine/Stage';
import { ShopItemCmpt } from '#game/shop/page/ShopItemCmpt';
import { EMItemID } from '#main/player/items/EMItemID';
import { ItemManager } from '#main/player/items/ItemManager';
import type { Habit } from './Habit';

/** What is worth diamonds, the most urgent first: drawings, scrolls, and what strengthens the wall. */
const WISHES = ['40000', '90000', 'wallup', 'wallskillup'];

/** Buys as much of the wishes as the diamonds last for, while the shop shows them. */
export const shop: Habit = {
  async act(player) {
    const most = stage.root.find('CommonCountRestricted')?.getChildByPath('bg/stepper/max');
    if (most?.isLive && (await player.tap(most))) return player.tap(stage.root.find('onTapBuy')!);

    const diamonds = ItemManager.Instance.GetItemCount(EMItemID.MDiamond);
    const offers = player.reachable.flatMap((node) => {
      const offer = node.name === 'btn_Buy' && node.parent?.getComponent(ShopItemCmpt);
      const rank = offer ? WISHES.indexOf(offer.itemId ?? '') : -1;
      return offer && rank >= 0 && Number(offer.buyPrice.string) <= diamonds ? [{ node, rank }] : [];
    });
    const best = offers.sort((a, b) => a.rank - b.rank)[0];
    return !!best && player.isWorthTrying(best.node) && player.tryOut(best.node);
  },
};
