/*
 * Lays out a pass row at the page pitch, adding a progressLine that PassWordItemNewCmpt holds as
 * line.
 */
import { panel } from '#bundles/kit/Layout';
import { passRow, progressLine } from '#bundles/screens/pass/tracks';
import { ROW_PITCH } from '#game/recharge/offerLists';
import { PassWordItemNewCmpt } from '#game/recharge/pass/PassWordItemNewCmpt';

export default panel(PassWordItemNewCmpt, (ui) =>
  passRow(ui, ROW_PITCH.page, ui.use(progressLine, { as: 'line' })),
);
