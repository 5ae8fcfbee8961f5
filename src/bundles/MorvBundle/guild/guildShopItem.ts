/*
 * Draws one shop card: name, item, purchase limit and, at the bottom, one of three states. The
 * guild's shop popup and its main screen both use this card, so a change of size affects both.
 */
import { panel } from '#bundles/kit/Layout';
import { priceButton } from '#bundles/kit/offerCell';
import { HIDDEN, square } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/Base/item';
import { inBox } from '#bundles/screens/guild/pieces';
import { GuildShopItemCmpt } from '#game/social/guild/work/GuildShopItemCmpt';

/**
 * Shared by the card and its background, which is a sprite of its own so that the component can
 * reach it as bg.
 */
const CARD = { w: 296, h: 400 };

/**
 * Price button, sold-out mark and lock occupy the same area near y -116 to -136. The last two
 * start hidden, so the component has to hide the button when it shows either.
 */
export default panel(GuildShopItemCmpt, (ui) =>
  ui.node(
    { name: 'guildShopItem', ...CARD },
    ui.sprite('kit/panel/row', { as: 'bg', ...CARD }),
    ui.text('', { as: 'itemNameLabel', ...inBox(270, 30, 76), y: 158 }),
    ui.use(item, { as: 'itemNode', y: 42 }),
    ui.text('', { as: 'itemLimitLabel', look: 'faint', ...inBox(284, 30), wrap: false, y: -64 }),
    priceButton(
      ui,
      { node: 'buyBtn', tap: 'onTap', w: 244, h: 92, y: -136 },
      { as: 'buyBtnLabel' },
      { picture: 'PropIcon/item/item_GCoin' },
    ),
    ui.node(
      {
        name: 'soldOut',
        node: 'pickedNode',
        picture: 'kit/mark',
        w: 220,
        h: 72,
        y: -116,
        angle: 6,
        ...HIDDEN,
      },
      ui.label('soldout', { look: 'light', ...inBox(190, 36), y: 2 }),
    ),
    ui.node(
      { name: 'lock', node: 'lockNode', y: -116, ...HIDDEN },
      ui.sprite('kit/icon/lock', { ...square(60), x: -104 }),
      ui.text('', { as: 'lockLabel', ...inBox(200, 28, 90), x: 34 }),
    ),
  ),
);
