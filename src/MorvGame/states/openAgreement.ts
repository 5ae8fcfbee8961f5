import { TextAsset } from '#engine/assets';
import { system } from '#engine/system';
import { AgreementCtrl, AgreementType } from '#game/states/AgreementCtrl';
import { AgreementUI } from '#game/states/AgreementUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { UIID } from '#main/ui/UIID';

const FILING_RECORD = 6;

/** The public registry of game filings. */
const FILING_SITE = 'https://beian.miit.gov.cn/';

/** Title and text of each page, from the bundle "excel". */
const pages: Readonly<Record<number, [AgreementType, string]>> = {
  1: [AgreementType.AGE_RATING, 'jishao'],
  2: [AgreementType.USER_AGREEMENT, 'yonghu'],
  3: [AgreementType.PRIVACY_POLICY, 'yinsi'],
  4: [AgreementType.CHILDREN, 'ertong'],
};

/** Opens a page: 1 age rating, 2 user agreement, 3 privacy, 4 children, 6 filing record. */
export function openAgreement(page: number): void {
  if (page === FILING_RECORD) {
    system.openUrl(FILING_SITE);
    return;
  }
  const [type, text] = pages[page];
  Core.res.load('excel', `xieyi/${text}`, TextAsset, (error, asset) => {
    if (!asset) {
      console.error(error);
      return;
    }
    const ctrl = new AgreementCtrl();
    ctrl.setModel(type, asset.text);
    Core.gui.open(UIID.AgreementUI, null, {
      onAdded(node) {
        ctrl.setView(node.addComponent(AgreementUI));
        TweenUtil.commonLayerPop(node);
      },
    });
  });
}
