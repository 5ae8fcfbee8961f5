/*
 * Lays out the pop-up that opens a chest and shows what was in it. A nested BoxOpening panel holds
 * the chest, lights, banner and acclaim, while BoxRewardPopCmpt around it holds the prize grid,
 * the slot, the buttons and the skip area. The chest pictures are made with the outer ui and
 * passed into the stage, so icon, openIcon and jianying belong to BoxRewardPopCmpt although they
 * hang inside BoxOpening's nodes. Much of it starts hidden or at opacity 0, for the two components
 * to reveal.
 */
import { resultArt } from '#bundles/battle/hud/pieces';
import { looping, once } from '#bundles/battle/wall/motion';
import { guideAnchor } from '#bundles/kit/guideAnchor';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN, square, WHOLE } from '#bundles/kit/places';
import { fitted, oneLine } from '#bundles/kit/texts';
import { part, type Ui } from '#bundles/kit/Ui';
import item from '#bundles/MorvBundle/Base/item';
import { DAIS } from '#bundles/screens/boxes/hall';
import { chestSize, drawButton, lightRays, twinkles } from '#bundles/screens/boxes/pieces';
import type { Piece } from '#engine/layout';
import { FrameAnimation } from '#engine/motion/FrameAnimation';
import { Particles } from '#engine/motion/Particles';
import { BoxOpening } from '#game/shop/boxes/BoxOpening';
import { BoxRewardPopCmpt, SLOT_WIDTH } from '#game/shop/boxes/BoxRewardPopCmpt';

/**
 * Height of the chest on the screen; the seam's lights therefore sit at 440 - 68 = 372.
 */
const CHEST_Y = 440;
/**
 * The shut picture is sized for twice this, 3.4, and drawn at scale 0.5, which brings it back to
 * 1.7 like the open one.
 */
const CHEST_SCALE = 1.7;
/** From the middle of a chest's picture down to the seam under its lid. */
const SEAM_Y = -40 * CHEST_SCALE;
/**
 * Grows past full size to 1.1 and settles at 1; the ribbon, the acclaim and the button row share
 * it.
 */
const POP_IN = once(0.3, { scale: [0.3, 0.85, 1.1, 1] });

/** The lights and the box. The pop-up fills "shut" and "open" with its pictures. */
const stage = (pictures: Record<'silhouette' | 'shut' | 'open', Piece>) =>
  panel(BoxOpening, (ui) => {
    // Marks the sprites that belong to the group 'lights' and glow. The inner strip of the seam
    // leaves the group out and only glows. Further down, body sits at -230 and its two states at
    // +230: the pictures stay centred on the stand, yet scaling or turning body pivots at the
    // chest's base.
    const light = { in: 'lights', glow: true } as const;
    return ui.node(
      { y: CHEST_Y },
      ui.sprite('MorvBundle/Boxes/dais', { node: 'dais', ...DAIS, y: -735 }),
      ui.node(
        { node: 'stand' },
        ui.node(
          { node: 'rays', opacity: 0, scale: 0.3, y: SEAM_Y },
          ui.sprite('kit/glow', { ...light, ...square(1300), opacity: 190 }),
          lightRays(ui, 1700, 16, { in: 'lights' }),
          lightRays(ui, 1100, -23, { in: 'lights', opacity: 170 }),
        ),
        ui.sprite('kit/shadow', { w: 520, h: 90, y: -232 }),
        ui.node({ node: 'hint' }, pictures.silhouette),
        ui.sprite('MorvBundle/Boxes/ring', { ...light, node: 'ring', ...square(500), y: SEAM_Y, opacity: 0 }),
        ui.widget(Particles, { as: 'sparks', y: SEAM_Y, playOnEnable: false }),
        ui.node(
          { node: 'body', y: -230 },
          ui.node(
            { node: 'shut', y: 230 },
            pictures.shut,
            ui.node(
              { node: 'seam', y: SEAM_Y + 10, opacity: 0 },
              ui.sprite('kit/glow', { ...light, w: 820, h: 150 }),
              ui.sprite('kit/glow', { w: 640, h: 30, glow: true }),
            ),
          ),
          ui.node(
            { node: 'open', y: 230, ...HIDDEN },
            pictures.open,
            ui.sprite('kit/glow', {
              ...light,
              w: 520,
              h: 360,
              y: 30,
              with: [looping(1.4, { opacity: [170, 90, 170] })],
            }),
            twinkles(ui, { y: 60 }),
          ),
        ),
      ),
      ui.node(
        { node: 'banner', y: -330, ...HIDDEN },
        ui.sprite('MorvBundle/Boxes/floor', { w: 1600, h: 1600, y: -730 }),
        ui.node(
          { with: [POP_IN] },
          ui.sprite(resultArt('ribbonWon'), { sizeMode: 'frame', scale: 0.8 }),
          ui.label('hdjl', { ...oneLine(600, 66), color: '#fff3b0', outlineWidth: 8, y: 25 }),
        ),
      ),
      ui.node({ node: 'spotlight', y: -730 }),
      ui.node(
        { node: 'acclaim', y: -980, with: [POP_IN], ...HIDDEN },
        ui.text('', { as: 'acclaimedQuality', ...oneLine(900, 108), outlineWidth: 10, y: 20 }),
        ui.text('', { as: 'acclaimedName', ...oneLine(900, 56), y: -90 }),
      ),
      ui.sprite('kit/shade', { node: 'flash', w: 1600, h: 3800, opacity: 0, glow: true }),
    );
  });

/**
 * One prize, hidden from the start. Only the outer node is bound to the component; the parts
 * inside carry plain names, so whatever fills a slot must find 'halo', 'cell' and 'name' by those
 * names. SLOT_WIDTH also sets the grid's width to five slots, and the caption stays 14 narrower so
 * that neighbours don't touch.
 */
const slot = (ui: Ui<BoxRewardPopCmpt>) =>
  ui.node(
    { node: 'slot', w: SLOT_WIDTH, h: 250, ...HIDDEN },
    ui.node(
      { name: 'prize' },
      ui.node(
        { name: 'halo', y: 40 },
        ui.sprite('kit/glow', { ...square(330), glow: true }),
        lightRays(ui, 340, 8),
      ),
      ui.node({ name: 'cell', y: 40, scale: 1.08 }),
      ui.text('', { name: 'name', ...fitted(SLOT_WIDTH - 14, 72, 28), lineHeight: 34, wrap: true, y: -86 }),
    ),
  );

/**
 * The order of the children is the stacking order. skipArea comes last and covers the whole
 * screen, so taps reach onSkip until it is hidden, and only then the buttons and the doClose area
 * underneath. The doClose area itself lies below the chest and the prizes, just above the hall
 * picture.
 */
export default panel(
  BoxRewardPopCmpt,
  (ui) =>
    ui.node(
      WHOLE,
      ui.sprite('MorvBundle/Boxes/hall', WHOLE),
      ui.tappable({ name: 'maskBg', ...WHOLE, transition: 'color', tap: 'doClose' }),
      ui.use(
        stage({
          silhouette: ui.sprite('', { as: 'jianying', ...square(340), y: 350, ...HIDDEN }),
          shut: ui.sprite('', {
            as: 'icon',
            ...chestSize(2 * CHEST_SCALE),
            scale: 0.5,
            with: [part(FrameAnimation)],
          }),
          open: ui.sprite('', { as: 'openIcon', ...chestSize(CHEST_SCALE) }),
        }),
        { as: 'opening' },
      ),
      ui.grid({ node: 'list1', w: 5 * SLOT_WIDTH, y: -290, gapY: 16, fromStart: false }),
      slot(ui),
      ui.row(
        { node: 'btnbox', y: -700, h: 140, gapX: 50, with: [POP_IN], ...HIDDEN },
        ui.button('sure', { tone: 'blue', w: 360, h: 132, tap: 'onGB', with: [guideAnchor('4002', 5)] }),
        drawButton(ui, { node: 'btn', w: 360, tap: 'onTap' }, ui.label('again', oneLine(320, 34)), [
          { as: 'icon1' },
          { as: 'price' },
        ]),
      ),
      ui.tappable(
        { node: 'skipArea', ...WHOLE, transition: 'color', tap: 'onSkip' },
        ui.label('boxTapToSkip', { ...oneLine(600, 36), y: -820, opacity: 190 }),
      ),
    ),
  () => ({ itemPrefab: item }),
);
