/*
 * Handles market_buy on the server: finds the offer, takes its price in diamonds and grants its
 * goods. The client sends only an id, so price and count come from the table here.
 */
import { Item } from '#main/player/items/Item';
import { implement } from '#server/commands/command';
import { family } from '#server/family';
import { grant, pay } from '#server/player/items';
import { demand, ReplyCode } from '#server/Refusal';
import { marketContracts, offers } from '#tests/example/contracts';

export default family({
  commands: implement(marketContracts, {
    market_buy: ({ id }, call) => {
      const offer = offers.find((each) => each.id === id);
      demand(offer, ReplyCode.NotPossible, `There is no offer ${id}`);
      pay(call, [{ id: Item.diamonds, count: offer.price }]);
      grant(call, [{ id: offer.itemId, count: offer.count }]);
    },
  }),
});
