import { CELL, receivedMask } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.node(
    CELL,
    ui.sprite('', { name: 'head_icon', w: 132, h: 132, active: false }),
    ui.sprite('', { name: 'headKuang', ...CELL, active: false }),
    receivedMask(ui),
  ),
);
