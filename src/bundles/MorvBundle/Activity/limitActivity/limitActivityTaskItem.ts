import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, HIDDEN } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import { ROW_WIDTH } from '#bundles/screens/races/pieces';
import { fromLeft } from '#bundles/screens/social/pieces';
import { claimedStamp } from '#bundles/screens/tasks/rows';
import { limitActivityTaskItemCmpt } from '#game/events/races/limitActivityTaskItemCmpt';

export default panel(limitActivityTaskItemCmpt, (ui) =>
  ui.node(
    { w: ROW_WIDTH, h: 184, picture: 'kit/panel/row' },
    ui.text('', { as: 'Desc', ...fromLeft(-410, 820, 33), y: 58 }),
    ui.row(
      { node: 'Content', x: -410, y: -24, h: 154, gapX: 14, scale: 0.66, anchor: FROM_LEFT },
      ui.use(item),
      ui.use(item),
    ),
    ui.bar(
      { as: 'PB', x: 0, y: -24, w: 350, h: 44, tone: 'gold' },
      ui.text('', { name: 'value', ...oneLine(300, 28) }),
    ),
    ui.label('Unfinished', {
      node: 'unfinished',
      x: 312,
      y: -24,
      w: 210,
      h: 50,
      fontSize: 32,
      look: 'faint',
      wrap: false,
    }),
    ui.button(
      'Claim',
      { node: 'claimBtn', tap: 'onTap', tone: 'green', x: 312, y: -24, w: 214, h: 92, ...HIDDEN },
      redPoint(ui, { x: 98, y: 38, active: true }),
    ),
    claimedStamp(ui, { node: 'claimed', x: 312, y: -24, scale: 0.9 }),
  ),
);
