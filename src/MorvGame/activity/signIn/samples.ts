/*
 * Fills in a sample fourteen-day sign-in with twelve days left. Nine logins against seven signed
 * days leave two to sign, so its badge shows.
 */
import { TaskMgr } from '#game/activity/tasks/TaskMgr';
import { GameTime } from '#main/core/time/GameTime';
import { DAY } from '#main/core/time/seconds';
import { LayerType } from '#main/ui/layers/LayerType';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  fourteenSignTask: {
    layer: LayerType.UI,
    params() {
      TaskMgr.Instance.FourteenSign = { endTime: GameTime.Now + 12 * DAY, loginNum: 9, signNum: 7 };
    },
  },
};
