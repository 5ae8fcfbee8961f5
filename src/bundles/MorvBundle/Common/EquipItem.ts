import { CELL, CELL_COUNT, qualityEffects } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.sprite(
    'kit/frame/1',
    CELL,
    ui.node(
      { name: 'Item', ...CELL },
      ui.sprite('', { name: 'icon', w: 120, h: 120, y: 2 }),
      ui.text('', { name: 'grade', look: 'gold', fontSize: 28, x: -68, y: 54, w: 130, anchor: [0, 0.5] }),
      ui.text('', { name: 'count', ...CELL_COUNT }),
    ),
    ...qualityEffects(ui),
  ),
);
