/*
 * One building's stretch of the street: the house with its name and level at the left, the stored
 * goods in the middle and a column of buttons at the right. The layout holds the parts for every
 * state in the same few places, and FactoryItemCmpt picks among them. It fills the store with
 * factoryProps slots and gets four button faces to swap. The house, the unlock button and the
 * price tag on it all lead to onUpgrade.
 */
import { adSign } from '#bundles/kit/adSign';
import { frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/Base/item';
import factoryHouse from '#bundles/MorvBundle/Castle/factory/factoryHouse';
import factoryProps from '#bundles/MorvBundle/Castle/factory/factoryProps';
import { shown } from '#bundles/scenes/staging';
import { countdown } from '#bundles/screens/shop/pieces';
import { STREET_HEIGHT, street } from '#bundles/screens/workshop/lane';
import { STALL } from '#bundles/screens/workshop/pictures';
import { DIAMOND, price, shine } from '#bundles/screens/workshop/pieces';
import { FactoryItemCmpt } from '#game/castle/workshop/FactoryItemCmpt';

/**
 * Shared by the house and its name plate, which keeps them on one axis. The 320 wide touch area
 * runs from -524 to -204.
 */
const HOUSE_X = -364;
/**
 * Common centre of the stall, the goods grid and the nolist panel, which lie on top of each other.
 * The grid is sized for factoryProps' 116 slots: four across with gaps of 6 need 482 of its 484,
 * and two rows with a gap of 10 need exactly 242.
 */
const STORE = { x: 78, y: 4 };
/**
 * Also sets the width of the button column and the size of the shine, so these follow when it
 * changes.
 */
const BUTTON = { w: 176, h: 92 };
/**
 * Places the red point just inside a button's upper right corner, which lies at 88, 46.
 */
const CORNER = { x: 76, y: 38 };
/**
 * Spread before the overrides. Next to the ad icon the word is cut to 96 and moved to 28, so it
 * starts at -20, clear of the icon's edge at -22; without the icon the full width is used.
 */
const CAPTION = { look: 'light', fontSize: 36, w: 164, h: 76, y: 5 } as const;
/**
 * A pill that straddles the button's lower edge at -46. The ad count raises it to -48.
 */
const TAG = { w: 132, h: 44, y: -52 };

/**
 * Store and nolist overlap, as do the two free labels, so the component must show one of each
 * pair. The adWait pill starts hidden and still calls onAd when tapped, so that handler has to
 * cope with a running countdown. The keys under `faces` are names the component looks up, not free
 * to rename here.
 */
export default panel(
  FactoryItemCmpt,
  (ui) =>
    ui.node(
      { w: 1080, h: STREET_HEIGHT },
      shown(street),
      ui.tappable(
        { name: 'building', x: HOUSE_X, y: 20, w: 320, h: 340, tap: 'onUpgrade', transition: 'none' },
        ui.use(factoryHouse, { as: 'house', y: -142, scale: 0.92 }),
      ),
      ui.sprite(
        'kit/panel/dark',
        { x: HOUSE_X, y: -170, w: 324, h: 64 },
        ui.text('', { as: 'levelLabel', look: 'gold', fontSize: 32, x: -106, y: 3, w: 92, h: 48 }),
        ui.text('', { as: 'nameLabel', look: 'light', fontSize: 34, x: 46, y: 3, w: 208, h: 48 }),
      ),
      ui.sprite('', {
        node: 'kuangNode',
        ...STORE,
        w: STALL.width,
        h: STALL.height,
        anchor: [0.5, 1 + STALL.top / STALL.height],
        scale: 0.98,
      }),
      ui.grid({ name: 'store', node: 'list', ...STORE, w: 484, h: 242, columns: 4, gapX: 6, gapY: 10 }),
      ui.sprite(
        'kit/panel',
        { node: 'nolist', ...STORE, w: 510, h: 230 },
        ui.use(item, { as: 'product', x: -160, y: 4, scale: 0.85 }),
        ui.label('proreward', { look: 'faint', fontSize: 32, x: 76, y: 62, w: 310, h: 44 }),
        ui.label('workshop_pitch', { fontSize: 32, x: 76, y: -16, w: 316, h: 104 }),
      ),
      ui.bar(
        { as: 'upBar', x: STORE.x, y: -172, w: 510, h: 50, tone: 'blue' },
        ui.text('', { as: 'upTime', look: 'light', bitmap: true, fontSize: 30, w: 480, h: 44 }),
      ),
      ui.column(
        { x: 444, y: 18, w: BUTTON.w, gapY: 32 },
        ui.button(
          'Claim',
          { node: 'collectBtn', ...BUTTON, tap: 'onReward' },
          redPoint(ui, { node: 'redPoint', ...CORNER }),
        ),
        ui.button(
          '',
          { node: 'playBtn', ...BUTTON, tone: 'violet', tap: 'onAd' },
          adSign(ui, { node: 'adIcon', x: -48, y: 4, w: 52, h: 52 }),
          ui.label('free', { node: 'adfree1', ...CAPTION, x: 28, w: 96 }),
          ui.label('free', { node: 'adfree', ...CAPTION }),
          ui.sprite(
            'kit/pill',
            { ...TAG, y: -48 },
            ui.row(
              { gapX: 4 },
              ui.sprite('', { as: 'adGoods', w: 40, h: 40 }),
              ui.text('', { as: 'adCount', look: 'light', overflow: 'none', fontSize: 28 }),
            ),
          ),
        ),
        ui.tappable(
          { node: 'adWait', w: BUTTON.w, h: 70, picture: 'kit/pill', tap: 'onAd', ...HIDDEN },
          ...countdown(ui, BUTTON.w, { as: 'adCountdown' }),
        ),
        ui.button(
          '',
          { node: 'unLockBtn', ...BUTTON, tap: 'onUpgrade' },
          shine(ui, BUTTON.w, BUTTON.h, { as: 'sao' }),
          ui.text('', { name: 'TranslateLabel', as: 'caption', ...CAPTION, wrap: true }),
          ui.tappable(
            { node: 'upBtn', picture: 'kit/pill', ...TAG, tap: 'onUpgrade', transition: 'none' },
            price(ui, DIAMOND, { as: 'upCost', fontSize: 28 }),
          ),
          redPoint(ui, { node: 'redPoint2', ...CORNER }),
        ),
        ui.button(
          '',
          { node: 'upgradeSpeedUpBtn', ...BUTTON, tone: 'blue', tap: 'onSpeedUp' },
          shine(ui, BUTTON.w, BUTTON.h, { as: 'sao1' }),
          ui.label('workshop_speedUp', CAPTION),
          ui.sprite('kit/pill', TAG, price(ui, DIAMOND, { as: 'upSpeedCostLabel', fontSize: 28 })),
        ),
      ),
    ),
  () => ({
    slotPrefab: factoryProps,
    faces: {
      unlock: frameAt('kit/button/gold'),
      upgrade: frameAt('kit/button/green'),
      waiting: frameAt('kit/button/tan'),
      dqsx: frameAt('kit/button/blue'),
    },
  }),
);
