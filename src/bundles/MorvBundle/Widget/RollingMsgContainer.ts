import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Mask } from '#engine/widgets/Mask';

/** The strip across which notices scroll. */
export default bare((ui) =>
  ui.node({ h: 64, picture: 'kit/dim', edges: { left: 0, right: 0, top: 230 }, with: [part(Mask)] }),
);
