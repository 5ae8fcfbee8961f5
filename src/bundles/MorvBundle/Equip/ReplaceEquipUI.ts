import { bare } from '#bundles/kit/Layout';
import { cardDialog } from '#bundles/screens/equip/pieces';

/** The worn piece's card under a candidate's. */
export default bare(cardDialog);
