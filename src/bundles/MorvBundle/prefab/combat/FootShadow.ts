import { art } from '#bundles/battle/enemies/pieces';
import { bare } from '#bundles/kit/Layout';

/** Fits a monster 70 wide. */
export default bare((ui) =>
  ui.sprite(
    'kit/shadow',
    { w: 74, h: 24 },
    ui.sprite(art('rankRing'), { name: 'Ring', w: 124, h: 42, active: false }),
  ),
);
