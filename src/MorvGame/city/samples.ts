import { lang } from '#main/lang/Language';
import { TipsMgr } from '#main/ui/notices/TipsMgr';
import type { ScreenSamples } from '#main/ui/ScreenSample';
import { UIMgrCmpt } from '#main/ui/UIMgrCmpt';

const title = () => lang.format('tip');
const question = () => lang.format('error409');

export const samples: ScreenSamples = {
  Tips4: [
    { open: () => TipsMgr.show6(title(), question(), '', 'sample') },
    { open: () => TipsMgr.show5(title(), question()) },
  ],
  TipsNoItem: { open: () => TipsMgr.showNoItem('10001') },
  TipsCost: { open: () => TipsMgr.showCost(title(), question(), '', '', 20, 'item_10001') },
  CommonTips2: { params: () => ({ type: 2 }) },
  Loading2: { open: () => UIMgrCmpt.Instance.showLoading(2), close: () => UIMgrCmpt.Instance.hideLoading() },
};
