/*
 * Brings the two fairs into a state worth sampling and opens each of their four tabs. Before a tab
 * is pressed, draws are sent one after another until the player's count reaches a target. The
 * managers' records are read when a sample runs, not when the module loads, so they must be filed
 * by then.
 */
import { Toggle } from '#engine/widgets/Toggle';
import { YrjActivityMgr } from '#game/events/darkmoon/YrjActivityMgr';
import { LabourDayActivityMgr } from '#game/events/treasure/LabourDayActivityMgr';
import { Core } from '#main/core/Core';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSample, ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const treasure = () => LabourDayActivityMgr.Instance.getData()!;
const darkmoon = () => YrjActivityMgr.Instance.getData()!;

/** Draws five at a time on the server, so that the screen's own fetch finds the same. */
async function drawUpTo(total: number, done: number, draw: (next: () => void) => void): Promise<void> {
  // Each draw waits for the one before. From 12 towards 30 it runs at 12, 17, 22 and 27 and ends
  // at 32; a count that is already at the target draws nothing.
  for (let count = done; count < total; count += 5) await new Promise<void>((resolve) => draw(resolve));
}

/** One sample for each of a fair's four tabs. */
const tabsOf = (screen: string, prepare: () => Promise<void>): ScreenSample[] =>
  [1, 2, 3, 4].map((tab) => ({
    layer: LayerType.UI,
    async params() {
      await prepare();
      // The tab is looked up when the timer fires, which gives the screen time to open; if it is
      // still absent, nothing is clicked.
      const press = () => Core.gui.ui.find(screen)?.find(`tab${tab}`)?.getComponent(Toggle)?.click();
      UIMgrCmpt.Instance.scheduleOnce(press, 0.3);
    },
  }));

export const samples: ScreenSamples = {
  labourDayMain: tabsOf('labourDayMain', () =>
    drawUpTo(30, treasure().drawNum, (next) =>
      LabourDayActivityMgr.Instance.drawLabourDay(treasure().typ, 5, false, () => next()),
    ),
  ),
  labourDayItembuy: { params: () => treasure().activityId },
  yrjMain: tabsOf('yrjMain', () =>
    drawUpTo(10, darkmoon().drawCount, (next) =>
      YrjActivityMgr.Instance.drawDark(darkmoon().typ, 5, () => next()),
    ),
  ),
};
