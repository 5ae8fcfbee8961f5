/*
 * Lays out one buff badge: an icon inside one of two frames, marked as worse or better, with a
 * text below.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { morvArt } from '#bundles/screens/morv/pieces';
import { PhantomBuffItemCmpt } from '#game/modes/morv/screen/PhantomBuffItemCmpt';

/**
 * Both frames share this place, so they are alternatives; the dark backing is 20 larger and sits 2
 * lower.
 */
const FRAME = { ...square(124), y: 20 };
/**
 * Measured from the frame's centre: x 62 is half of 124, so the arrow straddles the frame's right
 * edge.
 */
const ARROW = { ...square(58), x: 62, y: -36 };

export default panel(PhantomBuffItemCmpt, (ui) =>
  ui.tappable(
    { name: 'phantomBuffItem', w: 170, h: 170, tap: 'onTap' },
    ui.sprite('kit/panel/dark', { node: 'kuangNode', ...square(144), y: FRAME.y - 2 }),
    ui.sprite('kit/frame/6', { node: 'arrowNode_1', ...FRAME }, ui.sprite(morvArt('worse'), ARROW)),
    ui.sprite('kit/frame/2', { node: 'arrowNode_2', ...FRAME }, ui.sprite(morvArt('better'), ARROW)),
    ui.sprite('', { as: 'iconSprite', ...square(88), y: 22 }),
    ui.text('', { as: 'activationLabel', look: 'light', fontSize: 28, w: 176, h: 40, y: -70, wrap: false }),
  ),
);
