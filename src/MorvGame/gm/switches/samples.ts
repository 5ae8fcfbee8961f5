/*
 * Opens the debug switch dialog and closes it by destroying its node, which must exist by then.
 */
import { stage } from '#engine/Stage';
import { DebugSwitch } from '#main/core/config/DebugSwitch';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  'prefab/DebugSwitch': {
    open: () => DebugSwitch.openDebugSwitchDialog(),
    close: () => stage.root.find('DebugSwitch')!.destroy(),
  },
};
