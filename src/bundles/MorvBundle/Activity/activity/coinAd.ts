/*
 * Builds the popup that offers coins in return for watching an ad: art with a coin amount, a card
 * tip and one draw button. CoinAdCmpt supplies the handlers doClose, onTap and onTapCard, and
 * fills coinNum, which starts empty.
 */
import { adSign } from '#bundles/kit/adSign';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { turningRays } from '#bundles/kit/turningRays';
import { cardTip, salesTalk, shopArt } from '#bundles/screens/shop/pieces';
import { CoinAdCmpt } from '#game/shop/exchange/CoinAdCmpt';

/**
 * The button caption is 260 wide and shifted right by 34, which leaves the left part of the 420
 * wide button to adIcon at -110.
 */
export default panel(CoinAdCmpt, (ui) =>
  popup(ui, {
    title: 'shop_coinAid',
    close: 'doClose',
    // It comes between two taps on a button, and doesn't come back soon.
    closeOutside: false,
    header: salesTalk(ui, 'shop_coinAidPitch'),
    body: [
      ui.node(
        { picture: shopArt('board'), w: 880, h: 440 },
        turningRays(ui, 420, { y: 20 }),
        ui.sprite(shopArt('coinHoard'), { ...square(290), y: 44 }),
        ui.row(
          { h: 90, y: -142, gapX: 12 },
          ui.sprite('PropIcon/item/item_10002', square(80)),
          ui.text('', { as: 'coinNum', look: 'gold', outlineWidth: 6, fontSize: 72 }),
        ),
      ),
      cardTip(ui, { node: 'tipNode' }, { tap: 'onTapCard' }),
    ],
    footer: ui.button(
      'draw',
      { tap: 'onTap', tone: 'green', w: 420, h: 120, caption: { x: 34, w: 260 } },
      adSign(ui, { as: 'adIcon', ...square(72), x: -110, y: 4 }),
    ),
  }),
);
