/*
 * Builds the weapon offer popup for TeHuiShopCmpt together with the card for one weapon. The
 * popup's list starts empty, and the component gets the card layout as choicePrefab to fill it.
 * Tapping a card calls onTap on that card's own WeaponChoice, while buying and picking are handled
 * by the popup.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import { lightRays } from '#bundles/screens/boxes/pieces';
import { SIGN_X, stallFront, tag } from '#bundles/screens/boxes/stall';
import { TeHuiShopCmpt } from '#game/shop/side/TeHuiShopCmpt';
import { WeaponChoice } from '#game/shop/side/WeaponChoice';

/**
 * The selection frame and the list width are both derived from this size, each 24 wider than the
 * card.
 */
const CARD = { w: 860, h: 210 };
const CELL_X = -310;
/**
 * Anchored at the left end, so texts of different length start on one line. With 580 of width they
 * end at 390, inside the card's half width of 430.
 */
const TEXT = { x: -190, anchor: FROM_LEFT, align: 'left' } as const;

/**
 * Inside the mark, a second card picture covers the middle of the selection picture, so just its
 * rim of 12 shows around the card. The mark comes before the rays, cell and texts, because a later
 * place would hide them behind that second picture.
 */
const choice = panel(WeaponChoice, (ui) =>
  ui.tappable(
    { name: 'weapon', ...CARD, tap: 'onTap' },
    ui.sprite('MorvBundle/Stalls/card', CARD),
    ui.sprite(
      'kit/select',
      { node: 'mark', w: CARD.w + 24, h: CARD.h + 24, ...HIDDEN },
      ui.sprite('MorvBundle/Stalls/card', CARD),
      ui.sprite('kit/stamp/done', { ...square(110), x: 340 }),
    ),
    lightRays(ui, 230, 18, { x: CELL_X, color: '#ff9a2e' }),
    ui.node({ node: 'cell', x: CELL_X }),
    ui.text('', { as: 'weaponName', ...oneLine(580, 40), ...TEXT, color: '#ffb45a', y: 56 }),
    ui.rich('', {
      as: 'attributes',
      look: 'light',
      fontSize: 34,
      maxWidth: 580,
      ...TEXT,
      verticalAlign: 'center',
      y: -26,
    }),
  ),
);

/**
 * The discount tag is a child of btn_Buy and so shows and hides with it. At (190, 54) it sits on
 * the upper right corner of the 400 by 124 button.
 */
export default panel(
  TeHuiShopCmpt,
  (ui) =>
    popup(ui, {
      title: 'weaponOffer',
      close: 'doClose',
      header: stallFront(
        ui,
        'weapons',
        ui.rich('', {
          as: 'fbValue',
          look: 'title',
          fontSize: 42,
          align: 'center',
          verticalAlign: 'center',
          x: SIGN_X,
          y: 74,
        }),
        ui.label('weaponOfferNote', { ...fitted(520, 130, 42), wrap: true, x: SIGN_X, y: -22 }),
      ),
      body: ui.column({ node: 'itemList', w: CARD.w + 24, gapY: 22, paddingTop: 12, paddingBottom: 12 }),
      footer: [
        ui.button(
          '',
          { as: 'btn_Buy', w: 400, h: 124, tap: 'onbuy', caption: { as: 'buyPrice' } },
          tag(ui, { node: 'zk', x: 190, y: 54 }, { as: 'zkValue' }),
        ),
        ui.button('draw', { as: 'btn_lq', tone: 'green', w: 400, h: 124, tap: 'onPick' }),
      ],
    }),
  () => ({ choicePrefab: choice }),
);
