/*
 * Builds the aiming marks for dragging a skill to its target: a slowly turning reach, a circle,
 * sector or lane, a marker and a cancel sign.
 */
import { trapArt } from '#bundles/battle/traps/looks';
import { looping } from '#bundles/battle/wall/motion';
import { panel } from '#bundles/kit/Layout';
import { DragNodeCmpt } from '#game/skills/drag/DragNodeCmpt';

const color = '#9dffb0';

/**
 * The sector's picture is offset inside its parent, so turning `sector` swings it around the aim
 * point. The lane is anchored at its lower end and runs from y -150 up to 1150.
 */
export default panel(DragNodeCmpt, (ui) =>
  ui.node(
    {},
    ui.sprite(trapArt('reach'), {
      node: 'spread',
      color: '#ffd98a',
      with: [looping(20, { angle: [0, 360] })],
    }),
    ui.sprite(trapArt('aim'), { node: 'circle', color }),
    ui.node(
      { node: 'sector', active: false },
      ui.sprite(trapArt('sector'), { node: 'sectorChild', x: -325, color }),
    ),
    ui.sprite(trapArt('lane'), { node: 'rect', h: 1300, y: -150, anchor: [0.5, 0], color, active: false }),
    ui.sprite('kit/icon/plus', { node: 'marker', w: 56, h: 56, color }),
    ui.node({ node: 'skillNode' }),
    ui.sprite('kit/close', { node: 'cancel', w: 96, h: 96, active: false }),
  ),
);
