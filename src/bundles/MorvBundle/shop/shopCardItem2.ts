/*
 * Draws the value card for ShopCardItem2Cmpt, with one centred reward list.
 */
import { panel } from '#bundles/kit/Layout';
import { cardLooks, monthCard } from '#bundles/screens/recharge/monthCard';
import { ShopCardItem2Cmpt } from '#game/recharge/cards/ShopCardItem2Cmpt';

/**
 * Item 2 binds names ending in 1 and sends data '1'; the other card uses 2.
 */
export default panel(ShopCardItem2Cmpt, (ui) =>
  monthCard(ui, {
    ...cardLooks.value,
    rewards: [{ title: 'card_daily', list: { name: 'itemList', node: 'itemList' }, x: 0 }],
    buy: { node: 'buyBtn1', tap: 'onTapK', data: '1' },
    price: { as: 'm_buyPrice1' },
    daysLeft: { name: 'syDay1', as: 'syDay1' },
    ownedMark: { name: 'yidingyue1', node: 'yidingyue1' },
  }),
);
