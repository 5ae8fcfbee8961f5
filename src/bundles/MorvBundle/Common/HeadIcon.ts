import { CELL, receivedMask } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';

/** Reward lists scale it to 0.85, which matches the other cells. */
const SIZE = { w: CELL.w / 0.85, h: CELL.h / 0.85 };

export default bare((ui) =>
  ui.node(
    SIZE,
    // Prizes are frames without a head, which would look like a picture that failed to load.
    ui.sprite('kit/frame/5', { name: 'tile', w: 156, h: 156 }),
    ui.sprite('PropIcon/headIcon/head_1000', { name: 'anybody', w: 132, h: 132, grayscale: true }),
    ui.sprite('', { name: 'head_icon', w: 156, h: 156, active: false }),
    ui.sprite('', { name: 'headKuang', ...SIZE, active: false }),
    receivedMask(ui),
  ),
);
