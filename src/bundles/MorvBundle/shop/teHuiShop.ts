import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import { lightRays } from '#bundles/screens/boxes/pieces';
import { SIGN_X, stallFront, tag } from '#bundles/screens/boxes/stall';
import { TeHuiShopCmpt } from '#game/shop/side/TeHuiShopCmpt';
import { WeaponChoice } from '#game/shop/side/WeaponChoice';

const CARD = { w: 276, h: 430 };

const choice = panel(WeaponChoice, (ui) =>
  ui.tappable(
    { name: 'weapon', ...CARD, tap: 'onTap' },
    ui.sprite('kit/select', { node: 'mark', w: CARD.w + 24, h: CARD.h + 24, ...HIDDEN }),
    ui.sprite('MorvBundle/Stalls/card', CARD),
    lightRays(ui, 270, 18, { y: 90, color: '#ff9a2e' }),
    ui.node({ node: 'cell', y: 90 }),
    ui.text('', { as: 'weaponName', ...oneLine(250, 32), color: '#ffb45a', y: -32 }),
    ui.rich('', {
      as: 'attributes',
      look: 'light',
      fontSize: 23,
      maxWidth: 256,
      align: 'center',
      verticalAlign: 'center',
      y: -128,
    }),
  ),
);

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
          y: 30,
        }),
        ui.label('weaponOfferNote', { ...fitted(520, 96, 34), wrap: true, x: SIGN_X, y: -78 }),
      ),
      body: ui.row({ node: 'itemList', h: CARD.h + 24, gapX: 22 }),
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
