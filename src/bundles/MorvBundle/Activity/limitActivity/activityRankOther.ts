/*
 * Builds the tasks and gifts part of the race ranking screen, which activityRankMainUI embeds as
 * otherPanel. panel3 shows the current turn with its point values and prize above a task list, and
 * panel4 shows a gift list. Both end in a line for the remaining time.
 */
import { panel } from '#bundles/kit/Layout';
import { scrollList } from '#bundles/kit/listPopup';
import { square } from '#bundles/kit/places';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import limitActivityGiftItem from '#bundles/MorvBundle/Activity/limitActivity/limitActivityGiftItem';
import limitActivityTaskItem from '#bundles/MorvBundle/Activity/limitActivity/limitActivityTaskItem';
import { ROW_WIDTH } from '#bundles/screens/races/pieces';
import { pageOf } from '#bundles/screens/tasks/page';
import { cellRow } from '#bundles/screens/tasks/rows';
import { activityRankOtherCmpt } from '#game/events/races/activityRankOtherCmpt';

/**
 * One style for both time lines, so they look alike on either page. Long text shrinks and doesn't
 * wrap.
 */
const CLOCK = { w: ROW_WIDTH, h: 38, fontSize: 28, look: 'faint', wrap: false, overflow: 'shrink' } as const;

/**
 * The icon and value pairs are 180 apart: n = 1 puts the icon at -374 and its text at -330, n = 2
 * at -194 and -150. These nodes are named and not bound to fields, so icon1, value1 and the like
 * must keep their names for any lookup by name under TaskDesc.
 */
export default panel(
  activityRankOtherCmpt,
  (ui) =>
    ui.column(
      { w: ROW_WIDTH, h: 1100, grow: 1 },
      pageOf(
        ui,
        { node: 'panel3' },
        ui.node(
          { name: 'turn', w: ROW_WIDTH, h: 210, picture: 'MorvBundle/Tasks/track' },
          ui.label('dqlc:', { ...fromLeft(-410, 250, 38), y: 62, look: 'light' }),
          ui.text('', { as: 'CircleNum', ...fromLeft(-150, 110, 44), y: 62, look: 'gold' }),
          ui.node(
            { node: 'TaskDesc', y: -54 },
            ui.label('race_perChest', { ...fromLeft(-410, 380, 32), y: 56, look: 'light' }),
            ...[1, 2].flatMap((n) => [
              ui.sprite('', { name: `icon${n}`, x: n * 180 - 554, ...square(74) }),
              ui.text('', { name: `value${n}`, ...fromLeft(n * 180 - 510, 90, 38), look: 'gold' }),
            ]),
          ),
          ui.node(
            { node: 'taskCycleRewardShow', x: 220 },
            ui.label('race_turnPrize', { y: 66, ...oneLine(390, 30) }),
            cellRow(ui, { node: 'taskCycleRewardList', x: -56, y: -24 }),
            ui.text('', { name: 'value', x: 134, y: -24, ...oneLine(110, 48), look: 'gold' }),
          ),
        ),
        scrollList(ui, { list: 'limitTaskList', gap: 12 }),
        ui.text('', { as: 'TimeLeft3', ...CLOCK }),
      ),
      pageOf(
        ui,
        { node: 'panel4' },
        scrollList(ui, { list: 'limitGiftList' }),
        ui.text('', { as: 'TimeLeft4', ...CLOCK }),
      ),
    ),
  () => ({
    limitActivityTaskItemPrefab: limitActivityTaskItem,
    limitActivityGiftItemPrefab: limitActivityGiftItem,
  }),
);
