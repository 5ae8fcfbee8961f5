/*
 * Builds the tiered gift popup for FirstGiftNewCmpt: a showcase picture, headline texts with three
 * tabs, a row for the day cards and one action spot at the bottom. The row is empty here; the
 * component receives firstGiftItem as dayPrefab to fill it. Tapping a tab calls onBtnTap with the
 * tier number as a string.
 */
import { frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import firstGiftItem from '#bundles/MorvBundle/shop/firstGiftItem';
import { artOf, moneyButton, showcase, showpiece, velvetPopup } from '#bundles/screens/recharge/pieces';
import { FirstGiftNewCmpt } from '#game/recharge/gifts/FirstGiftNewCmpt';

/**
 * The two buy buttons, the Claim button and btn_mrzl all sit on this one spot and all start
 * hidden. Showing two at once would stack them, so one has to be hidden before another is shown.
 */
const ACTION = { y: -690, w: 420, h: 128, size: 54, ...HIDDEN } as const;
/**
 * The order is the tier order and feeds the showpieces, the tabs and icon_arr alike. The last
 * entry, at index 2, gives tab3 with data '3', while its frame is icon_arr[2], so tab data is one
 * higher than the array index.
 */
const tierArt = ['firstStaff', 'firstGems', 'firstGlyphs'] as const;

export default panel(
  FirstGiftNewCmpt,
  (ui) =>
    velvetPopup(
      ui,
      'red',
      { title: '', titleLabel: { as: 'heading' }, close: 'doClose', w: 1020, h: 1720 },
      showcase(
        ui,
        556,
        showpiece(ui, tierArt[0], { name: 'c_n_1', node: 'c_n_1' }),
        showpiece(ui, tierArt[1], { name: 'c_n_2', node: 'c_n_2', ...HIDDEN }),
        showpiece(ui, tierArt[2], { as: 'icon', ...HIDDEN }),
      ),
      ui.column(
        { name: 'pitch', y: 222, w: 940, gapY: 0 },
        ui.text('', { as: 'ad1', ...oneLine(900, 68), look: 'title', color: '#ffe65e' }),
        ui.text('', { as: 'ad2', ...oneLine(900, 44) }),
        ui.toggleGroup(
          { name: 'tabs', w: 940, h: 96, gap: 14 },
          ...tierArt.map((_, i) =>
            ui.toggle(
              '',
              {
                name: `tab${i + 1}`,
                in: 'btnList',
                picture: 'kit/button/dark',
                w: 300,
                size: 36,
                tap: 'onBtnTap',
                data: String(i + 1),
                caption: { in: 'btnTextList' },
              },
              redPoint(ui, { nodeIn: 'redList', x: 138, y: 38 }),
            ),
          ),
        ),
      ),
      ui.row({ name: 'days', node: 'days', y: -268, h: 660, gapX: 16, scale: 0.91 }),
      moneyButton(ui, { node: 'btn_Buy', tap: 'onTap', ...ACTION }, { as: 'buyPrice' }),
      moneyButton(
        ui,
        { node: 'btn_Buy1', tap: 'onTap', tone: 'grey', ...ACTION },
        { as: 'buyPrice1' },
        ui.sprite('kit/icon/lock', { ...square(72), x: -160, y: 6 }),
      ),
      ui.button('Claim', { node: 'btn_lq', tap: 'onPick', tone: 'green', ...ACTION }),
      ui.node(
        {
          name: 'btn_mrzl',
          node: 'btn_mrzl',
          picture: 'kit/button/grey',
          y: ACTION.y,
          w: ACTION.w,
          h: ACTION.h,
          ...HIDDEN,
        },
        ui.text('', { as: 'btn_mrzlLabel', ...oneLine(380, 54), look: 'title', y: 4 }),
      ),
      ui.label('firstGift_terms', { ...oneLine(900, 32), y: -796 }),
    ),
  () => ({ dayPrefab: firstGiftItem, icon_arr: tierArt.map((name) => frameAt(artOf(name))) }),
);
