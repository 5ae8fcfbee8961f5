/*
 * Lays out one pass row by handing passRow the screen pitch from ROW_PITCH for PassWordItemCmpt.
 */
import { panel } from '#bundles/kit/Layout';
import { passRow } from '#bundles/screens/pass/tracks';
import { ROW_PITCH } from '#game/recharge/offerLists';
import { PassWordItemCmpt } from '#game/recharge/pass/PassWordItemCmpt';

export default panel(PassWordItemCmpt, (ui) => passRow(ui, ROW_PITCH.screen));
