/*
 * Lays out the popup driven by FirstGiftCmpt: a stall front with a note, a row of item cards, a
 * time text and the footer buttons. Layout and component meet only through the strings given as
 * node, as, in, nodeIn and tap, so renaming one here means renaming it there too.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fitted } from '#bundles/kit/texts';
import { SIGN_X, stallFront } from '#bundles/screens/boxes/stall';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { FirstGiftCmpt } from '#game/shop/older/FirstGiftCmpt';

/**
 * Each pass builds one card and puts one entry in stamps and one in gmList, so 3 gives both lists
 * three entries in card order.
 */
const PIECES = 3;

export default panel(FirstGiftCmpt, (ui) =>
  popup(ui, {
    title: 'olderFirstGift',
    close: 'doClose',
    header: stallFront(
      ui,
      'weapons',
      ui.label('olderFirstGiftNote', { ...fitted(520, 160, 44), wrap: true, x: SIGN_X, y: -20 }),
    ),
    body: [
      ui.row(
        { name: 'itemList', node: 'itemList', h: 250, gapX: 30 },
        ...Array.from({ length: PIECES }, () =>
          ui.node(
            { picture: 'MorvBundle/Stalls/card', ...square(250) },
            ui.node({ name: 'cell', scale: 1.3 }),
            ui.sprite('', { in: 'stamps', nodeIn: 'gmList', sizeMode: 'frame', angle: 10, ...HIDDEN }),
          ),
        ),
      ),
      ui.text('', { as: 'time', look: 'bad', fontSize: 34 }),
    ],
    footer: [
      ui.button('', { node: 'btn_Buy', tap: 'onTap', caption: { as: 'buyPrice' } }),
      ui.button('draw', { node: 'btn_lq', tone: 'green' }),
      ui.button('olderRecharge', { node: 'btn_cz', tap: 'oncz' }),
    ],
  }),
);
