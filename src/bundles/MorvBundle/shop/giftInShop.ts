/*
 * Lays out the level gift popup of GiftInShopCmpt. A scrolling strip of tabs sits under the stall
 * front, the goods and the choice texts fill the body, and the footer holds the choose, buy and
 * draw buttons. Text and goods are left empty for the component, which also receives the taps
 * through onSelect, onbuy and onPick.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fitted, oneLine } from '#bundles/kit/texts';
import { SIGN_X, stallFront, tag } from '#bundles/screens/boxes/stall';
// biome-ignore lint/style/noRestrictedImports: this is that older screen's own layout
import { GiftInShopCmpt } from '#game/shop/older/GiftInShopCmpt';

/**
 * The tab, its gold Checkmark and its text column share this size so they cover each other. Three
 * such tabs with gaps of 10 take 680; a fourth makes 910, more than the 880 of the strip, so
 * scrolling begins there.
 */
const TAB = { w: 220, h: 110 };

/**
 * The tabTemplate is a hidden child of the popup itself, outside header and body, so it takes no
 * place in their stacking. Its child names, such as Label and time, are part of what a tab offers
 * to code that looks children up by name.
 */
export default panel(GiftInShopCmpt, (ui) =>
  popup(
    ui,
    {
      title: 'olderLevelGifts',
      close: 'doClose',
      header: [
        stallFront(
          ui,
          'gifts',
          ui.text('', {
            as: 'title',
            ...fitted(500, 150, 44),
            color: '#ff921d',
            wrap: true,
            x: SIGN_X,
            y: -20,
          }),
          tag(ui, { x: 370, y: -130 }, { as: 'fbValue' }),
        ),
        ui.scroll({ as: 'strip', list: 'tabList', horizontal: true, w: 880, h: 140, flow: { gapX: 10 } }),
      ],
      body: [
        ui.text('', { as: 'caption', fontSize: 34 }),
        ui.row({ node: 'itemList', h: 160, gapX: 24 }),
        ui.text('', { as: 'choiceTitle', fontSize: 36 }),
        ui.rich('', { as: 'choiceText', fontSize: 30, align: 'center' }),
      ],
      footer: [
        ui.button('olderChoose', { node: 'btn_select', tone: 'blue', tap: 'onSelect' }),
        ui.button(
          '',
          { as: 'btn_Buy', tap: 'onbuy', caption: { as: 'buyPrice' } },
          tag(ui, { x: 140, y: 50 }, { as: 'zkValue' }),
        ),
        ui.button('draw', { as: 'btn_lq', tone: 'green', tap: 'onPick' }),
      ],
    },
    ui.tappable(
      { node: 'tabTemplate', picture: 'kit/button/tan', ...TAB, ...HIDDEN },
      ui.sprite('kit/button/gold', { name: 'Checkmark', ...TAB }),
      ui.column(
        { name: 'texts', ...TAB, y: 4, gapY: -8, grows: false, fromStart: false },
        ui.text('', { name: 'Label', ...oneLine(200, 36) }),
        ui.text('', { name: 'time', ...oneLine(200, 30) }),
      ),
      redPoint(ui, { x: 96, y: 44 }),
    ),
  ),
);
