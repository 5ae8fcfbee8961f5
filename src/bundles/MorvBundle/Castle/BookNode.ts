import { bare } from '#bundles/kit/Layout';
import { bookNode } from '#bundles/screens/castle/pieces';

/** A book without a shelf. */
export default bare((ui) => bookNode(ui));
