import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Mask } from '#engine/Mask';

/** The strip across which notices scroll. */
export default bare((ui) =>
  ui.node({ w: 1000, h: 64, picture: 'kit/pill', edges: { top: 230, centerX: 0 }, with: [part(Mask)] }),
);
