import { bare } from '#bundles/kit/Layout';

/** The picture behind everything; code sets it. */
export default bare((ui) => ui.sprite('', { w: 1080, h: 2160, edges: 'all' }));
