/*
 * Builds a button for a wall skill, with its icon, refill progress, waiting time and count.
 * `WallBtnCmpt` holds the bound parts, and `DragButtonCmpt` sits on a separate handle for
 * dragging.
 */
import { hudArt } from '#bundles/battle/hud/pieces';
import { looping, once } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { part } from '#bundles/kit/Ui';
import { WallBtnCmpt } from '#game/battle/wall/WallBtnCmpt';
import { DragButtonCmpt } from '#game/skills/drag/DragButtonCmpt';

/**
 * Shared by the button, the refill and the flash ring, so they line up.
 */
const SIZE = { w: 108, h: 108 };

/**
 * `hx` is the highlight, off at first: a glow that pulses every 1.4 seconds and a ring that widens
 * to 1.9 times its size while it fades. The refill is a radial fill that starts at progress 0. The
 * handle comes last, above the pictures, and at 132 wide it reaches 12 beyond the 108 button on
 * either side.
 */
export default panel(WallBtnCmpt, (ui) =>
  ui.node(
    SIZE,
    ui.sprite(hudArt('tray'), { w: 124, h: 128 }),
    ui.node(
      { node: 'hx', active: false },
      ui.sprite('kit/glow', {
        ...{ w: 200, h: 200, color: '#ffd54a', glow: true },
        with: [looping(1.4, { opacity: [130, 255, 130] })],
      }),
      ui.sprite('MorvBundle/Battle/traps/ring', {
        ...{ ...SIZE, color: '#fff0b0' },
        with: [once(0.45, { scale: [1, 1.6, 1.9], opacity: [255, 200, 0] })],
      }),
    ),
    ui.sprite('MorvBundle/Battle/wall/button', SIZE),
    ui.bar(
      { as: 'progress', ...SIZE, picture: undefined, progress: 0 },
      ui.sprite('MorvBundle/Battle/wall/refill', {
        ...{ name: 'Bar', ...SIZE },
        ...{ type: 'filled', fillType: 'radial', fillStart: 0.25 },
      }),
    ),
    ui.sprite('', { as: 'icon', w: 78, h: 78 }),
    ui.sprite(
      'kit/pill',
      { node: 'wait', active: false, w: 96, h: 42, y: 54 },
      ui.sprite(hudArt('clock'), { ...square(30), x: -24 }),
      ui.text('', {
        as: 'progressLabel',
        x: 16,
        bitmap: true,
        look: 'light',
        fontSize: 32,
        color: '#ffe27a',
      }),
    ),
    ui.sprite(
      'kit/pill',
      { w: 66, h: 42, x: 26, y: -44 },
      ui.text('0', { as: 'countLabel', bitmap: true, look: 'light', fontSize: 34 }),
    ),
    ui.node({ name: 'Handle', node: 'dragButton', w: 132, h: 132, with: [part(DragButtonCmpt)] }),
  ),
);
