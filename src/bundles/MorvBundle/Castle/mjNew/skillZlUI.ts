/*
 * Builds the skill pack shop and the two prefabs it repeats: a square tab and a pack row. The
 * popup's header shows the stall with two balances and a horizontal strip for the tabs, while its
 * body is an empty column for the packs. Both prefabs are handed to `SkillZlUlCmpt` through the
 * last argument of `panel`, so they are defined before the screen that uses them.
 */
import { adSign } from '#bundles/kit/adSign';
import { panel } from '#bundles/kit/Layout';
import { priceButton } from '#bundles/kit/offerCell';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import { purse, SIGN_X, SOLD_OUT, stallFront, tag } from '#bundles/screens/boxes/stall';
import { SkillZlItemBtnCmpt } from '#game/shop/side/SkillZlItemBtnCmpt';
import { SkillZlItemCmpt } from '#game/shop/side/SkillZlItemCmpt';
import { SkillZlUlCmpt, TAB_STEP } from '#game/shop/side/SkillZlUlCmpt';
import { Item } from '#main/player/items/Item';

/** Five tabs fill the row. */
const TAB = 144;
/**
 * The price button and the ad button take this same place, and the sold-out mark shares its x, so
 * the layout expects one of them to show at a time. The right edge is 280 + 130 = 410, inside the
 * row's 440.
 */
const BUTTON = { x: 280, y: -14, w: 260, h: 104 };

/**
 * The selection frame is 16 larger than the tab and is drawn first, so it shows as an 8-wide rim
 * around it.
 */
const tab = panel(SkillZlItemBtnCmpt, (ui) =>
  ui.tappable(
    { name: 'skillTab', ...square(TAB), tap: 'onTap' },
    ui.sprite('kit/select', { node: 'select', ...square(TAB + 16) }),
    ui.sprite('', { as: 'icon', ...square(TAB - 6) }),
    ui.sprite(
      'kit/frame/1',
      { node: 'lock', ...square(TAB - 6), color: '#1b1730aa', ...HIDDEN },
      ui.sprite('kit/icon/lock', square(72)),
    ),
  ),
);

const pack = panel(SkillZlItemCmpt, (ui) =>
  ui.node(
    { name: 'skillPack', picture: 'kit/panel/row', w: 880, h: 250 },
    ui.text('', {
      as: 'itemName',
      ...oneLine(640, 38),
      look: 'ink',
      align: 'left',
      anchor: FROM_LEFT,
      x: -410,
      y: 84,
    }),
    ui.row({ node: 'itemlist', h: 154, gapX: 16, anchor: FROM_LEFT, x: -408, y: -30 }),
    priceButton(
      ui,
      { node: 'btn_Buy', ...BUTTON, tap: 'onUseItem' },
      { as: 'buyPrice' },
      { node: 'itemIcon', picture: 'PropIcon/item/item_10001' },
    ),
    ui.button(
      '',
      { node: 'adBtn', tone: 'green', ...BUTTON, tap: 'onPick' },
      ui.row(
        { y: 4, h: 64, gapX: 12 },
        adSign(ui, square(56)),
        ui.label('Free', { look: 'title', fontSize: 44 }),
      ),
    ),
    tag(ui, { node: 'adv', x: 356, y: 60 }, { as: 'fbValue' }),
    ui.sprite('', { as: 'soldout', ...SOLD_OUT, x: BUTTON.x }),
  ),
);

/**
 * The gap is derived from `TAB_STEP`, so tab width plus gap always equals the step exported by the
 * component's module; changing `TAB` alone keeps that pitch. The strip is 184 high, which leaves
 * room for the 160 selection frame.
 */
export default panel(
  SkillZlUlCmpt,
  (ui) =>
    popup(ui, {
      title: 'skillPacks',
      close: 'doClose',
      header: [
        stallFront(
          ui,
          'skills',
          ui.node({ x: SIGN_X, y: 54 }, ...purse(ui, 'PropIcon/item/item_10001', { as: 'itemValue' })),
          ui.node(
            { x: SIGN_X, y: -26 },
            ...purse(ui, `PropIcon/item/item_${Item.vouchers}`, { as: 'giftCards' }),
          ),
          ui.label('skillPacksNote', { ...oneLine(520, 36), x: SIGN_X, y: -94 }),
        ),
        ui.scroll({
          as: 'toggleGroupRoot',
          list: 'btnList',
          horizontal: true,
          w: 880,
          h: TAB + 40,
          flow: { gapX: TAB_STEP - TAB, paddingLeft: 8, paddingRight: 8 },
        }),
      ],
      body: ui.column({ node: 'list', gapY: 16 }),
    }),
  () => ({ itemPrefab: pack, itemBtnPrefab: tab }),
);
