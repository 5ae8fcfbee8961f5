/*
 * Builds a ranking row with a name and a score but no portrait, on the shared medal row.
 */
import { panel } from '#bundles/kit/Layout';
import { fromLeft } from '#bundles/kit/texts';
import { ROW_WIDTH, SCORE } from '#bundles/screens/races/pieces';
import { medalFrames, medalRow } from '#bundles/screens/social/medalRow';
import { activityQfRankItemCmpt } from '#game/events/races/activityQfRankItemCmpt';

/**
 * medalFrames is handed over as the last argument, alongside the medalRow it belongs to.
 */
export default panel(
  activityQfRankItemCmpt,
  (ui) =>
    medalRow(
      ui,
      ROW_WIDTH,
      ui.text('', { as: 'playerName', ...fromLeft(-148, 330, 40) }),
      ui.text('', { as: 'lv', ...SCORE }),
    ),
  medalFrames,
);
