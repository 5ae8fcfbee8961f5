/*
 * Lays out one task row: the points it gives, a description and a claim button.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { raidArt } from '#bundles/screens/raid/pictures';
import { TeamraidTaskItemCmpt } from '#game/modes/raid/tasks/TeamraidTaskItemCmpt';

/**
 * The label runs from its left edge at -294 to -294 + 496 = 202. The button starts at 314 - 100 =
 * 214, so a wider label would soon run under it.
 */
export default panel(TeamraidTaskItemCmpt, (ui) =>
  ui.sprite(
    raidArt('taskCard'),
    { w: 872, h: 150 },
    ui.sprite(raidArt('points'), { ...square(104), x: -360, y: 10 }),
    ui.text('', { as: 'itemNum', ...oneLine(110, 38), look: 'gold', x: -360, y: -36 }),
    ui.rich('', {
      as: 'label',
      look: 'light',
      fontSize: 33,
      w: 496,
      x: -294,
      y: 4,
      anchor: FROM_LEFT,
      align: 'left',
    }),
    ui.button('Claim', { as: 'btn', tone: 'green', w: 200, h: 88, x: 314, y: 2, tap: 'onTap' }),
  ),
);
