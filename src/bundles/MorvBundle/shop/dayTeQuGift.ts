/*
 * Lays out the daily special pop-up: a stall front with a slanted sign above two gift cards side
 * by side. Both cards come from one builder, and DayTeQuGiftCmpt fills their items, rebate values
 * and prices and gets the purchase taps.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import type { Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { lightRays } from '#bundles/screens/boxes/pieces';
import { SIGN_X, stallFront } from '#bundles/screens/boxes/stall';
import { DayTeQuGiftCmpt } from '#game/shop/side/DayTeQuGiftCmpt';

/**
 * The card number is built into the names: n = 1 binds fbValue1, xiangou1, btn_Buy1, shu1 and
 * yiling1 and taps onTapBuy1, so the component's members must keep these spellings. Card 1 holds
 * two items on blue rays, card 2 one item on orange. The hidden stamp lies over the buy button, at
 * y -160 against -184.
 */
function pack(ui: Ui<DayTeQuGiftCmpt>, n: 1 | 2) {
  const cells = n === 1 ? (['item1', 'item2'] as const) : (['item3'] as const);
  return ui.node(
    { picture: 'MorvBundle/Stalls/card', w: 424, h: 540 },
    lightRays(ui, 400, 22, { y: 40, color: n === 1 ? '#3fa8ff' : '#ff9a2e' }),
    ui.label(n === 1 ? 'dailySpecialMust' : 'dailySpecialPack', {
      ...oneLine(380, 42),
      look: 'gold',
      y: 220,
    }),
    ui.row({ y: 40, h: 154, gapX: 24 }, ...cells.map((as) => ui.use(item, { as }))),
    ui.node(
      { picture: 'kit/mark', w: 300, h: 56, y: 158 },
      ui.label('dailySpecialRebate', { ...oneLine(150, 30), x: -62 }),
      ui.text('', { as: `fbValue${n}`, ...oneLine(120, 36), color: '#fff3b0', x: 80 }),
    ),
    ui.label('limitdailtOneCount', { node: `xiangou${n}`, ...oneLine(380, 30), y: -90 }),
    ui.button('', { as: `btn_Buy${n}`, w: 320, y: -184, tap: `onTapBuy${n}`, caption: { as: `shu${n}` } }),
    ui.sprite('kit/stamp/done', { node: `yiling${n}`, ...square(150), y: -160, ...HIDDEN }),
  );
}

/**
 * The two cards take 424 + 28 + 424 = 876 units across.
 */
export default panel(DayTeQuGiftCmpt, (ui) =>
  popup(ui, {
    title: 'dailySpecialValue',
    close: 'doClose',
    header: stallFront(
      ui,
      'gifts',
      ui.label('dailySpecialShout', {
        ...oneLine(500, 92),
        look: 'gold',
        outlineWidth: 8,
        angle: 5,
        x: SIGN_X,
        y: -20,
      }),
    ),
    body: ui.row({ h: 540, gapX: 28 }, pack(ui, 1), pack(ui, 2)),
  }),
);
