/*
 * Builds the popup that offers wish tickets, with one card in a row for each value of TicketGoods.
 * The cards share one tap handler, onBuy, and differ in the id they hand to it. Handlers and node
 * groups are given by name, so the names must match members of WishTicketsCmpt.
 */
import { panel } from '#bundles/kit/Layout';
import { offerCell } from '#bundles/kit/offerCell';
import { popup } from '#bundles/kit/popup';
import { WishTicketsCmpt } from '#game/events/small/WishTicketsCmpt';
import { TicketGoods } from '#game/events/small/wishRules';

export default panel(WishTicketsCmpt, (ui) =>
  popup(ui, {
    title: 'wish_tickets',
    close: 'doClose',
    w: 800,
    body: ui.row(
      { gapX: 30, h: 420 },
      ...Object.values(TicketGoods).map((id) => {
        // The free card changes only its title, its green button and the price icon, which is
        // switched off.
        const isFree = id === TicketGoods.free;
        return offerCell(ui, {
          w: 330,
          h: 420,
          offerName: { text: isFree ? 'wish_dailyTicket' : 'wish_moreTickets' },
          goods: { nodeIn: 'goods', y: 44 },
          limit: { in: 'limits' },
          buy: {
            name: `buy_${id}`,
            nodeIn: 'buttons',
            tap: 'onBuy',
            data: id,
            tone: isFree ? 'green' : 'gold',
          },
          price: { in: 'prices' },
          priceIcon: { picture: 'PropIcon/item/item_10001', active: !isFree },
          soldOut: { nodeIn: 'soldOut', y: -148, w: 96, h: 96 },
        });
      }),
    ),
  }),
);
