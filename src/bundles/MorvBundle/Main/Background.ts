import { bare } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { Cover } from '#engine/widgets/Cover';

/** The picture behind everything; code sets it. */
export default bare((ui) => ui.sprite('', { w: 1080, h: 2160, with: [part(Cover)] }));
