/*
 * Uses the shared rank row with the plain row picture.
 */
import { rankRow } from '#bundles/screens/guild/rankRow';

export default rankRow('kit/panel/row');
