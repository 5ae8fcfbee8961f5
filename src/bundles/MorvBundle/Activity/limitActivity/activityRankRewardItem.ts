import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { cups, ROW_WIDTH, raceArt } from '#bundles/screens/races/pieces';
import { fromLeft } from '#bundles/screens/social/pieces';
import { cellRow } from '#bundles/screens/tasks/rows';
import { activityRankRewardItemCmpt } from '#game/events/races/activityRankRewardItemCmpt';

export default panel(activityRankRewardItemCmpt, (ui) =>
  ui.node(
    { w: ROW_WIDTH, h: 156, picture: 'kit/panel/row' },
    ui.node(
      { node: 'ownMark', w: ROW_WIDTH - 4, h: 152, picture: raceArt('ownTier'), ...HIDDEN },
      ui.label('race_yours', { ...fromLeft(-290, 320, 26), y: -42, look: 'bad' }),
    ),
    ...cups(ui, 'cups'),
    ui.text('', { as: 'title', ...fromLeft(-290, 330, 40), y: 4 }),
    cellRow(ui, { node: 'itemList', x: 416, anchor: [1, 0.5] }),
  ),
);
