/*
 * Builds a fund row at the page pitch, with a progress line behind it and an unreached veil over
 * it.
 */
import { panel } from '#bundles/kit/Layout';
import { fundRow, GOAL, progressLine, unreachedVeil } from '#bundles/screens/pass/tracks';
import { FundItemNewCmpt } from '#game/recharge/funds/FundItemNewCmpt';
import { ROW_PITCH } from '#game/recharge/offerLists';

export default panel(FundItemNewCmpt, (ui) => {
  // A function, because each call makes a separate text; both land in `goals`.
  const goal = () => ui.text('', { in: 'goals', ...GOAL });
  return fundRow(ui, ROW_PITCH.page, {
    behind: ui.use(progressLine, { as: 'line' }),
    goals: [goal(), goal()],
    over: unreachedVeil(ui, ROW_PITCH.page, { node: 'unreachedMark' }),
  });
});
