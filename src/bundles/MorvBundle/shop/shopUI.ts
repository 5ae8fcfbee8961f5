/*
 * Builds the main shop page for ShopUICmpt. One long scroll holds the sections in order: chests,
 * level gifts, the sections of list1, and the cards. A strip of tabs below it calls onTapToggle
 * with a section number, and the scroll reports its movement to onScroll. The containers boxlist,
 * centent, list1 and the two card parents start empty and are left to the component.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { part } from '#bundles/kit/Ui';
import giftInShopBox from '#bundles/MorvBundle/shop/giftInShopBox';
import { GIFT_PAGE } from '#bundles/MorvBundle/shop/giftInShopItem';
import { MONTH_CARD } from '#bundles/screens/recharge/monthCard';
import { showpiece } from '#bundles/screens/recharge/pieces';
import { CANOPY_HEIGHT } from '#bundles/screens/shop/bazaar';
import { sectionTitle, shopArt, shopFront } from '#bundles/screens/shop/pieces';
import { ToggleGroup } from '#engine/widgets/ToggleGroup';
import { ShopUICmpt } from '#game/shop/page/ShopUICmpt';

/**
 * Height kept free at the bottom of the screen. The tab strip stands on it, and the scroll ends
 * above both, at 230 + 176 = 406.
 */
const BOTTOM_BAR = 230;
/**
 * With the left padding of 15, seven tabs of 146 and six gaps of 4 end at 1061, just inside the
 * width of 1080; an eighth would start at 1065.
 */
const STRIP = { w: 1080, h: 176 };
/** The room for the presents above a level gift. */
const PRESENTS = 300;
/** Seven fit across the strip; the eighth scrolls. */
const TAB = { w: 146, h: 130 };

/** In the order of the sections' numbers. */
const tabs = [
  ['shop_tabChests', 'btn1'],
  ['shop_tabGifts'],
  ['shop_tabResources'],
  ['Free'],
  ['shop_tabCoins'],
  ['shop_tabDiamonds'],
  ['shop_tabBoosts', 'btn7'],
  ['shop_tabCards', 'btn8'],
] as const;

/**
 * A tab's place in the table gives its name, its data, its emblem and, for the first one, the
 * checked state, so moving an entry changes all of these. The data must stay equal to the numbers
 * given to sectionTitle, such as 2 for level gifts and 8 for cards. Entries without a second
 * element pass node as undefined. Spreading false adds nothing, so HIDDEN reaches btn7 alone. On
 * the gift board, lowering centent by PRESENTS / 2 leaves 335 free above the gift page and 35
 * below it. The canopy comes last to cover the top of the page.
 */
export default panel(
  ShopUICmpt,
  (ui) =>
    ui.node(
      WHOLE,
      ui.sprite(shopArt('hall'), WHOLE),
      ui.node(
        { node: 'Node1', ...WHOLE },
        ui.scroll(
          {
            as: 'sorBox',
            list: 'allList',
            w: 1080,
            h: 1554,
            edges: { top: 200, bottom: BOTTOM_BAR + STRIP.h },
            flow: { gapY: 0, paddingBottom: 50 },
            onScroll: { method: 'onScroll' },
          },
          shopFront(ui),
          sectionTitle(ui, 1, 'shop_chests', { root: { node: 'baoxTitle' } }),
          ui.column({ node: 'boxlist', w: 1080, gapY: 30, paddingTop: 14, paddingBottom: 40 }),
          sectionTitle(ui, 2, 'shop_levelGifts'),
          ui.node(
            { w: 1080, h: GIFT_PAGE.h + PRESENTS + 130 },
            ui.sprite(shopArt('board'), { w: 1000, h: GIFT_PAGE.h + PRESENTS + 70, y: 16 }),
            ui.node(
              { y: 366, scale: 0.72 },
              turningRays(ui, 620, { opacity: 170 }),
              showpiece(ui, 'levelGift'),
            ),
            ui.node({ node: 'centent', ...GIFT_PAGE, y: 16 - PRESENTS / 2 }),
          ),
          ui.column({ node: 'list1', w: 1080 }),
          ui.column(
            { node: 'cardArea', w: 1080, gapY: 30 },
            sectionTitle(ui, 8, 'shop_cards'),
            ui.node({ node: 'shopCard1Parent', ...MONTH_CARD }),
            ui.node({ node: 'shopCard2Parent', ...MONTH_CARD }),
          ),
        ),
        ui.node(
          { picture: shopArt('tabs'), ...STRIP, edges: { bottom: BOTTOM_BAR } },
          ui.scroll(
            {
              as: 'toggleGroupRoot',
              horizontal: true,
              ...STRIP,
              h: 150,
              y: 8,
              flow: { paddingLeft: 15, paddingRight: 15 },
            },
            ui.row(
              { node: 'toggleList', h: TAB.h, gapX: 4, with: [part(ToggleGroup)] },
              ...tabs.map(([text, node], i) =>
                ui.toggle(
                  '',
                  {
                    name: `shopTab${i + 1}`,
                    node,
                    picture: 'kit/button/dark',
                    click: 'onTapToggle',
                    data: String(i + 1),
                    checked: i === 0,
                    ...TAB,
                    ...(node === 'btn7' && HIDDEN),
                  },
                  ui.sprite(shopArt(`emblem_${i + 1}`), { ...square(78), y: 22 }),
                  ui.label(text, { ...oneLine(TAB.w - 8, 30), y: -34 }),
                  redPoint(ui, { x: 58, y: 52 }),
                ),
              ),
            ),
          ),
        ),
      ),
      ui.sprite(shopArt('canopy'), { w: 1080, h: CANOPY_HEIGHT, edges: { top: 0 } }),
    ),
  () => ({ itemPrefab: giftInShopBox }),
);
