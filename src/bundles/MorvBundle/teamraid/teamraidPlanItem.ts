/*
 * Lays out one row of the plans popup: a framed icon, a title, three numbered toggles and a switch
 * button.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, square } from '#bundles/kit/places';
import { TeamraidPlanItemCmpt } from '#game/modes/raid/lobby/TeamraidPlanItemCmpt';
import { ready } from '#main/lang/TextKey';

/**
 * A toggle and its mark are made in the same pass, one under toggles and one under inUseMarks, so
 * both follow the order 1, 2, 3. The toggles take 3 * 124 + 2 * 22 = 416 of the group's 420.
 */
export default panel(TeamraidPlanItemCmpt, (ui) =>
  ui.node(
    { picture: 'kit/panel/row', w: 880, h: 220 },
    ui.sprite(
      'kit/frame/3',
      { ...square(160), x: -336 },
      ui.sprite('', { as: 'icon', ...square(128), y: 2 }),
    ),
    ui.text('', { as: 'title', fontSize: 40, w: 400, h: 56, x: -230, y: 60, anchor: FROM_LEFT, wrap: false }),
    ui.toggleGroup(
      { w: 420, x: -22, y: -34, gap: 22 },
      ...['1', '2', '3'].map((data) =>
        ui.toggle(
          ready(data),
          { in: 'toggles', w: 124, size: 50, tap: 'onToggle', data },
          ui.sprite('kit/check/mark', { nodeIn: 'inUseMarks', ...square(52), x: 50, y: 38 }),
        ),
      ),
    ),
    ui.button('raid_switch', { tone: 'green', w: 200, h: 96, x: 316, y: -34, tap: 'onTap' }),
  ),
);
