/*
 * Builds the chest popup of RewardBoxCmpt. The showcase helper draws the vault picture with the
 * chest, the help icon and the wish gauge, and the popup adds the odds grid and the buttons for
 * one or several draws. The component receives two row prefabs, one for rates and one for
 * guarantees, and fills the pictures, names and prices that are empty here.
 */
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import { part, Ui } from '#bundles/kit/Ui';
import rateRow from '#bundles/MorvBundle/shop/shopRewardBoxTip';
import guaranteeRow from '#bundles/MorvBundle/shop/shopRewardBoxTip1';
import { POP_VAULT } from '#bundles/screens/boxes/pictures';
import {
  chestSize,
  drawButton,
  lightRays,
  restless,
  twinkles,
  wishGauge,
} from '#bundles/screens/boxes/pieces';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import type { WishGauge } from '#game/shop/boxes/boxViews';
import { RewardBoxCmpt } from '#game/shop/boxes/RewardBoxCmpt';

/**
 * The vault sprite takes this size, and the offsets in showcase are relative to it, so a new size
 * means checking them all.
 */
const { w, h } = POP_VAULT;
/**
 * Shared by both draw buttons; with the row gap of 50 they take 810 of the 980 wide popup.
 */
const BUTTON = { w: 380, h: 140 };

/**
 * The chest node is anchored at its bottom centre, so it keeps standing at y -168 when its height
 * or scale changes. FrameAnimation sits on that node and restless on a child, which keeps the two
 * motions from writing to the same node. Tapping wishBox or the redeem button inside it calls the
 * same onTapWish. The gauge pieces are typed for WishGauge, hence Ui.sharing.
 */
const showcase = (ui: Ui<RewardBoxCmpt>) =>
  ui.sprite(
    '',
    { as: 'vault', w, h },
    ui.node({ node: 'guang', y: -10 }, lightRays(ui, 640, 24, { as: 'light' })),
    ui.sprite('ui/Shop/jianyingb70001', { node: 'jianying', ...square(180), x: -340, y: -150, ...HIDDEN }),
    ui.node(
      {
        node: 'centent',
        y: -168,
        with: [part(FrameAnimation), guideAnchor('4002', 3)],
        w: 400,
        h: 380,
        anchor: [0.5, 0],
      },
      ui.node({ with: [restless] }, ui.sprite('', { as: 'box_icon', ...chestSize(1.55), y: 210 })),
    ),
    twinkles(ui),
    ui.text('', { as: 'itemName', ...oneLine(460, 36), y: -258 }),
    ui.tappable({
      node: 'gl_btn',
      picture: 'kit/icon/help',
      ...square(70),
      x: -386,
      y: 236,
      tap: 'onHeroGl',
    }),
    ui.tappable(
      { node: 'wishBox', w: 170, h: 290, x: 350, y: -90, tap: 'onTapWish' },
      ...wishGauge(Ui.sharing<WishGauge, RewardBoxCmpt>(ui)),
      ui.button('redeem', {
        name: 'onTapWish',
        tone: 'violet',
        w: 176,
        h: 70,
        size: 34,
        y: -158,
        tap: 'onTapWish',
      }),
    ),
  );

/**
 * The guide anchors share the key '4002', with 3 on the chest and 4 on btn1, so moving either node
 * also moves what the guide points at. The title picture hangs 74 above the top edge and is kept
 * out of the body for that reason.
 */
export default panel(
  RewardBoxCmpt,
  (ui) =>
    popup(
      ui,
      {
        w: 980,
        picture: 'kit/panel/dark',
        close: 'doClose',
        body: [
          showcase(ui),
          ui.label('boxOdds', { look: 'light', color: '#cfc6f2', fontSize: 32 }),
          ui.grid({ node: 'list', w: 900, gapX: 16, gapY: 12, fromStart: false }),
          ui.row(
            { node: 'btnlist', h: 200, gapX: 50 },
            drawButton(
              ui,
              { as: 'btn1', tone: 'blue', ...BUTTON, tap: 'onUseItem1', with: [guideAnchor('4002', 4)] },
              ui.label('boxOpenOne', oneLine(340, 34)),
              [{ as: 'icon1' }, { as: 'buyPrice1' }],
            ),
            drawButton(
              ui,
              { as: 'btn10', ...BUTTON, tap: 'onUseItem10' },
              ui.rich('', {
                as: 'times',
                look: 'light',
                fontSize: 34,
                align: 'center',
                verticalAlign: 'center',
              }),
              [{ as: 'icon10' }, { as: 'buyPrice10' }],
              ui.node(
                { picture: 'kit/pill', w: 330, h: 48, y: -92 },
                ui.text('', { as: 'WishBottlescore', ...oneLine(310, 30), color: '#ffb3f5' }),
              ),
            ),
            ui.sprite('', { as: 'soldout', sizeMode: 'frame', ...HIDDEN }),
          ),
        ],
      },
      ui.sprite('', { as: 'title', sizeMode: 'frame', edges: { top: -74 } }),
    ),
  () => ({ shopRewardBoxTipPrefab: rateRow, shopRewardBoxTip1Prefab: guaranteeRow }),
);
