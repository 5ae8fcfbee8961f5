/*
 * Maps sample names to functions that open a tip, a toast and a rolling message with fixed
 * content. The wording is looked up on opening, not on import.
 */
import { Core } from '#main/core/Core';
import { lang } from '#main/lang/Language';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import type { ScreenSamples } from '#main/ui/ScreenSample';

export const samples: ScreenSamples = {
  'Common/CommonTips': { open: () => TipsMgr.show('connectLong') },
  'Widget/Toast': { open: () => Core.gui.showToast(lang.format('NoItem')) },
  'Widget/RollingMsg': {
    open: () => Core.gui.rollingMsg({ msg: lang.format('error409'), priority: 1, time: 0, repeat: 1 }),
    textMoves: true,
  },
};
