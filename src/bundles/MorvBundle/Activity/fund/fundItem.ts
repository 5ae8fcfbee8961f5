/*
 * Builds one fund row at the screen pitch, with a single goal text laid over the medal column.
 */
import { panel } from '#bundles/kit/Layout';
import { fundRow, GOAL, MEDAL_X } from '#bundles/screens/pass/tracks';
import { FundItemCmpt } from '#game/recharge/funds/FundItemCmpt';
import { ROW_PITCH } from '#game/recharge/offerLists';

export default panel(FundItemCmpt, (ui) =>
  fundRow(ui, ROW_PITCH.screen, { over: [ui.text('', { as: 'goal', ...GOAL, x: MEDAL_X })] }),
);
