import { bare } from '#bundles/kit/Layout';
import { cardDialog } from '#bundles/screens/equip/pieces';

/** One card as a tip. */
export default bare(cardDialog);
