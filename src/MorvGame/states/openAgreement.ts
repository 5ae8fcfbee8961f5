import { TextAsset } from '#engine/assets';
import { AgreementCtrl, AgreementType } from '#game/states/AgreementCtrl';
import { AgreementUI } from '#game/states/AgreementUI';
import { Core } from '#main/core/Core';
import { TweenUtil } from '#main/core/view/TweenUtil';
import { openScreen } from '#main/ui/openScreen';
import { UIID } from '#main/ui/UIID';

/** Title and text of each page, from the bundle "excel". */
const pages: Readonly<Record<number, [AgreementType, string]>> = {
  1: [AgreementType.AGE_RATING, 'jishao'],
  2: [AgreementType.USER_AGREEMENT, 'yonghu'],
  3: [AgreementType.PRIVACY_POLICY, 'yinsi'],
  4: [AgreementType.CHILDREN, 'ertong'],
};

/** Shows one of the game's own texts: 1 age rating, 2 user agreement, 3 privacy, 4 children. */
export function openAgreement(page: number): void {
  const [type, text] = pages[page];
  Core.res.load('excel', `xieyi/${text}`, TextAsset, (error, asset) => {
    if (!asset) {
      console.error(error);
      return;
    }
    const ctrl = new AgreementCtrl();
    ctrl.setModel(type, asset.text);
    openScreen(UIID.AgreementUI, AgreementUI, (view) => {
      ctrl.setView(view);
      TweenUtil.commonLayerPop(view.node);
    });
  });
}
