/*
 * Lays out the wishing tree screen: a glade with the tree and fireflies, ten hanging slots, a
 * title group held to the top and a group held to the bottom with the reward track and the
 * buttons. Two helpers build the repeated slots and boxes, which go into the lists items and boxes
 * of WishtreeCmpt. Most texts and icons start empty and the state marks start hidden, so the
 * component has to fill and show them. The reward overlay is the last child, so it covers the rest
 * when shown.
 */
import { looping } from '#bundles/battle/wall/motion';
import { frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_BOTTOM, FROM_TOP, HIDDEN, square, WHOLE, withCaption } from '#bundles/kit/places';
import { closeButton } from '#bundles/kit/popup';
import { oneLine } from '#bundles/kit/texts';
import { turningRays } from '#bundles/kit/turningRays';
import { part, type Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { times } from '#bundles/scenes/backdrop';
import { clock } from '#bundles/screens/smallEvents/pieces';
import { TREE } from '#bundles/screens/smallEvents/wishTree';
import { cellRow } from '#bundles/screens/tasks/rows';
import type { Piece } from '#engine/layout';
import { type ParticleSpec, Particles } from '#engine/motion/Particles';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { tierOf, WishtreeCmpt } from '#game/events/small/WishtreeCmpt';

const FIREFLIES: ParticleSpec = {
  rate: 7,
  life: [2, 3.5],
  speed: [15, 45],
  angle: [40, 140],
  spread: 500,
  size: [22, 4],
  colors: ['#ffffff', '#ffe98f', '#8dffc8'],
  shape: 'star',
  glow: true,
};

/**
 * Ten slots fill four rows of 1, 2, 3 and 4. Another count would leave the last row incomplete and
 * off centre.
 */
const SLOTS = 10;
const TICKET = 'PropIcon/item/item_wishtree';
/**
 * The bar is placed by its centre, -300 + 690 / 2 = 45, and so runs from -300 to 390, clear of the
 * draw count on the left.
 */
const TRACK = { left: -300, w: 690 };

/**
 * Builds one slot of the triangle from its index, counted from 0, while the node names count from
 * 1. Only the top slot gets turning rays, and they come first so that the item and the icon lie
 * over them.
 */
function slot(ui: Ui<WishtreeCmpt>, index: number): Piece {
  const tier = tierOf(index);
  // Rows 0 to tier - 1 hold tier * (tier + 1) / 2 slots, so subtracting that leaves the place
  // within the row. Index 4 in tier 2 gives 4 - 3 = 1, the middle of three, at x = 0 and y = 590 -
  // 392 = 198.
  const column = index - (tier * (tier + 1)) / 2;
  // The period runs through 2.4, 2.75, 3.1 and 3.45, so neighbours in a row drift out of step. The
  // angles start and end at 0, which lets the loop close without a jump, and the icon's anchor at
  // its top edge makes it swing as if hung.
  const sway = looping(2.4 + (index % 4) * 0.35, { angle: [0, 4, 0, -4, 0] });
  return ui.node(
    { name: `slot${index + 1}`, nodeIn: 'items', x: (column - tier / 2) * 216, y: 590 - tier * 196 },
    ...(index === 0 ? [turningRays(ui, 380, { opacity: 190 })] : []),
    ui.use(item, { name: 'item', ...HIDDEN }),
    ui.node(
      { name: 'New Node' },
      ui.sprite('', { name: 'icon', y: 96, anchor: [0.5, 1], w: 170, h: 200, with: [sway] }),
      ui.sprite('MorvBundle/SmallEvents/halo', { name: 'picked', ...square(230), ...HIDDEN }),
    ),
  );
}

/**
 * A reward box of the track. The number, from 1, picks the picture and is sent as a string to
 * onTapBox. No x is set here, so the boxes start at the same spot and must be spread along the bar
 * by the component. The rays come before the box picture to shine from behind it, and the stamp
 * after it to lie on top.
 */
const box = (ui: Ui<WishtreeCmpt>, number: number): Piece =>
  ui.tappable(
    { nodeIn: 'boxes', tap: 'onTapBox', data: String(number), y: 34, ...withCaption(124, 116) },
    ui.node(
      { name: 'klq', ...HIDDEN },
      turningRays(ui, 220, { speed: 40 }),
      redPoint(ui, { x: 56, y: 56, active: true }),
    ),
    ui.sprite(`MorvBundle/SmallEvents/box${number}`, square(112)),
    ui.sprite('kit/stamp/done', { name: 'ylq', x: 18, y: -8, ...square(80), ...HIDDEN }),
    ui.text('', { in: 'thresholds', y: -94, ...oneLine(80, 36) }),
  );

/**
 * The second function supplies the component's fields: icons[0] to icons[4] hold lantern1 to
 * lantern5, so a tier counted from 0 is the index. In the layout, the overlay fills the whole
 * screen and is itself tappable, so a tap beside its small panel also calls hideQP.
 */
export default panel(
  WishtreeCmpt,
  (ui) =>
    ui.node(
      { ...WHOLE, picture: 'MorvBundle/SmallEvents/glade', with: [part(TouchBlocker)] },
      ui.sprite('MorvBundle/SmallEvents/tree', {
        y: -470,
        anchor: [0.5, 0],
        w: 2 * TREE.width,
        h: 2 * TREE.height,
      }),
      ui.node({ y: 100, with: [part(Particles, { spec: FIREFLIES })] }),
      ...times(SLOTS, (i) => slot(ui, i)),
      ui.node(
        FROM_TOP,
        ui.label('wish_title', { y: 950, ...oneLine(640, 88), look: 'gold', outlineWidth: 8 }),
        clock(ui, { y: 846 }, { as: 'activityTime' }),
        ui.tappable({ tap: 'onHelp', picture: 'kit/icon/help', x: 460, y: 950, ...square(84) }),
      ),
      ui.node(
        FROM_BOTTOM,
        ui.node(
          { name: 'track', y: -560, w: 1000, h: 220, picture: 'kit/panel/dark' },
          ui.text('', { as: 'drawTimes', x: -400, y: 22, ...oneLine(150, 76), look: 'gold' }),
          ui.label('wish_stages', { x: -400, y: -54, ...oneLine(160, 28) }),
          ui.bar({ as: 'progress', x: TRACK.left + TRACK.w / 2, y: -60, w: TRACK.w, h: 36, tone: 'gold' }),
          ...times(4, (i) => box(ui, i + 1)),
        ),
        ui.label('wish_how', { y: -712, ...oneLine(1000, 32) }),
        ui.button(
          'wish_wish',
          { name: 'wish', tap: 'onTap', y: -830, w: 420, h: 140, caption: { x: -64, w: 220 } },
          ui.sprite(TICKET, { x: 86, y: 6, ...square(84) }),
          ui.text('×1', { x: 156, y: 2, ...oneLine(70, 40) }),
        ),
        ui.tappable(
          { name: 'tickets', tap: 'onTapAdd', x: 375, y: -830, w: 250, h: 72, picture: 'kit/pill' },
          ui.sprite(TICKET, { x: -104, ...square(80) }),
          ui.text('', { as: 'itemCount', ...oneLine(130, 36) }),
          ui.sprite(
            'kit/button/green',
            { x: 100, ...square(66) },
            ui.sprite('kit/icon/plus', { y: 3, ...square(40) }),
          ),
        ),
        ui.checkbox('forgeSkip', { as: 'skipBtn', tap: 'onTapSkipBtnShow', y: -970, look: 'light' }),
        closeButton(ui, 'doClose', { x: -440, y: -960 }),
      ),
      ui.tappable(
        { node: 'qpNode', tap: 'hideQP', transition: 'color', ...WHOLE, ...HIDDEN },
        ui.node(
          { node: 'qp' },
          ui.sprite('kit/panel', { y: 150, w: 280, h: 220 }),
          ui.text('', { as: 'qpLabel', y: 222, w: 240, h: 50, fontSize: 36, wrap: false }),
          cellRow(ui, { node: 'qpRewards', y: 130 }),
        ),
      ),
    ),
  () => ({ icons: times(5, (tier) => frameAt(`MorvBundle/SmallEvents/lantern${tier + 1}`)) }),
);
