import { panel } from '#bundles/kit/Layout';
import playerHeadM from '#bundles/MorvBundle/acom/playerHeadM';
import { cups, ROW_WIDTH } from '#bundles/screens/races/pieces';
import { fromLeft } from '#bundles/screens/social/pieces';
import { cellRow } from '#bundles/screens/tasks/rows';
import { ActivityStriveRewardItemCmpt } from '#game/events/limit/ActivityStriveRewardItemCmpt';

export default panel(
  ActivityStriveRewardItemCmpt,
  (ui) =>
    ui.node(
      { w: ROW_WIDTH, h: 156, picture: 'kit/panel/row' },
      ...cups(ui, 'cups'),
      ui.text('', { as: 'rankText', ...fromLeft(-290, 320, 40) }),
      cellRow(ui, { node: 'list1', x: 416, scale: 0.76, anchor: [1, 0.5] }),
    ),
  () => ({ playerHeadK: playerHeadM }),
);
