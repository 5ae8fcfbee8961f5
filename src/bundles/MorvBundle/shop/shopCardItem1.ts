/*
 * Draws the privilege card for ShopCardItem1Cmpt from a shared look, adding its own bindings and
 * two reward lists.
 */
import { panel } from '#bundles/kit/Layout';
import { cardLooks, monthCard } from '#bundles/screens/recharge/monthCard';
import { ShopCardItem1Cmpt } from '#game/recharge/cards/ShopCardItem1Cmpt';

/**
 * Setting perks replaces those of the spread look, so they are spread again after the added one.
 */
export default panel(ShopCardItem1Cmpt, (ui) =>
  monthCard(ui, {
    ...cardLooks.privilege,
    perks: [{ text: 'card_noAds', name: 'tq_text', as: 'tq_text' }, ...cardLooks.privilege.perks],
    rewards: [
      { title: 'card_atOnce', list: { node: 'itemList_tq_lj' }, x: -268 },
      { title: 'card_daily', list: { node: 'itemList_tq_mr' }, x: 180 },
    ],
    buy: { node: 'buyBtn2', tap: 'onTapK', data: '2' },
    price: { as: 'm_buyPrice2' },
    daysLeft: { name: 'syDay2', as: 'syDay2' },
    ownedMark: { name: 'yidingyue2', node: 'yidingyue2' },
  }),
);
