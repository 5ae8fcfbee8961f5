import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

export const samples: ScreenSamples = {
  Loading2: { open: () => UIMgrCmpt.Instance.showLoading(2), close: () => UIMgrCmpt.Instance.hideLoading() },
};
