import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { cellRow, claimedStamp } from '#bundles/screens/tasks/rows';
import { HundredeventItemNew } from '#game/events/small/HundredeventItemNew';

const BUTTON = { x: 312, w: 214, h: 96 };

export default panel(HundredeventItemNew, (ui) =>
  ui.node(
    { w: 880, h: 180, picture: 'kit/panel/row' },
    cellRow(ui, { node: 'rewards', x: -345, scale: 0.85 }),
    ui.text('', {
      as: 'description',
      x: -256,
      y: 30,
      w: 440,
      h: 84,
      anchor: FROM_LEFT,
      align: 'left',
      fontSize: 31,
      lineHeight: 36,
      wrap: true,
      overflow: 'shrink',
    }),
    ui.bar(
      { as: 'bar', x: -40, y: -44, w: 432, h: 38, tone: 'gold' },
      ui.text('', { as: 'progress', ...oneLine(200, 26) }),
    ),
    ui.button('goto', { node: 'goBtn', tone: 'blue', ...BUTTON }),
    ui.button(
      'draw',
      { node: 'claimBtn', tone: 'green', ...BUTTON },
      redPoint(ui, { x: 98, y: 40, active: true }),
    ),
    claimedStamp(ui, { node: 'stamp', x: BUTTON.x }),
  ),
);
