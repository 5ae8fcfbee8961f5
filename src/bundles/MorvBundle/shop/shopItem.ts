/*
 * Builds the standard shop card for ShopItemCmpt. It carries the parts for every state of an offer
 * at once: bought with diamonds, free, by ad, waiting on a timer or sold out. Parts that exclude
 * each other share a position, and the component picks among them by showing and hiding nodes.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import {
  adButton,
  cardArt,
  countdown,
  diamondButton,
  freeFace,
  onCard,
  shelved,
  tag,
} from '#bundles/screens/shop/pieces';
import { ShopItemCmpt } from '#game/shop/page/ShopItemCmpt';
import { ready } from '#main/lang/TextKey';

/**
 * Shared by the tags dobb and yh, which therefore cover each other exactly.
 */
const BONUS = { w: 168, x: 76, y: -34 };

export default panel(ShopItemCmpt, (ui) => {
  // Makes the same plus, amount and icon row for both tags; only the name of the amount's text
  // differs, so each tag keeps its own number.
  const bonus = (as: 'gift' | 'bazhe') =>
    ui.row(
      { h: 44, y: 2, gapX: 2 },
      ui.label(ready('+'), { look: 'light', fontSize: 32 }),
      ui.text('', { as, look: 'light', fontSize: 32 }),
      ui.sprite('PropIcon/item/item_10001', square(40)),
    );
  // The diamond button, ad button and timer pill all take their place from onCard.button, and the
  // last two start hidden. The pill's h of 70 comes after that spread to override the shared
  // height. soldoutBtn follows the buttons, so once shown it lies over them.
  return shelved(
    ui,
    { as: 'bg', picture: cardArt(1) },
    ui.text('', { as: 'itemName', ...onCard.name }),
    ui.use(item, { node: 'item', ...onCard.goods }),
    ui.sprite('', { name: 'icon', as: 'newicon', ...square(210), ...onCard.goods, ...HIDDEN }),
    ui.use(item, { name: 'chestContent', as: 'chestContent', x: 92, y: -10, scale: 0.62, ...HIDDEN }),
    tag(ui, { node: 'dobb', ...BONUS }, bonus('gift')),
    tag(ui, { node: 'yh', ...BONUS }, bonus('bazhe')),
    ui.text('', { as: 'itemName1', ...oneLine(280, 28), look: 'bad', y: onCard.limit.y, ...HIDDEN }),
    ui.text('', { as: 'limitNum', ...onCard.limit }),
    diamondButton(
      ui,
      { node: 'btn_Buy', tap: 'onUseItem', ...onCard.button },
      { as: 'buyPrice' },
      { as: 'icon', name: 'currency' },
      freeFace(ui, 'freeFace', onCard.button),
    ),
    adButton(ui, { node: 'btn_ad', tap: 'onUseItem', ...onCard.button, ...HIDDEN }, { as: 'adPrice' }),
    ui.tappable(
      { node: 'limitTimebg', picture: 'kit/pill', tap: 'onlangque', ...onCard.button, h: 70, ...HIDDEN },
      ...countdown(ui, onCard.button.w, { as: 'limitTime' }),
    ),
    ui.sprite('', { as: 'soldout', ...onCard.stamp }),
    ui.tappable({ as: 'soldoutBtn', tap: 'onSoldOut', w: 290, h: 140, y: onCard.stamp.y, ...HIDDEN }),
    ui.sprite('kit/badge', { node: 'red', ...onCard.badge }),
  );
});
