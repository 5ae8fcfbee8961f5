import { CELL, CELL_COUNT, qualityEffects } from '#bundles/kit/cellEffects';
import { bare } from '#bundles/kit/Layout';

export default bare((ui) =>
  ui.sprite(
    'kit/frame/1',
    CELL,
    ui.sprite('', { name: 'icon', w: 112, h: 112, y: 2 }),
    ui.node({ name: 'posBg', x: -50, y: 50 }, ui.sprite('', { name: 'pos', w: 50, h: 50 })),
    ...qualityEffects(ui),
    ui.text('', { name: 'count', ...CELL_COUNT }),
  ),
);
