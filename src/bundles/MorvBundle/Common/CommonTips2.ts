import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { CommonTips2Cmpt } from '#game/city/CommonTips2Cmpt';

/** The account is used elsewhere, or the network failed. */
export default panel(CommonTips2Cmpt, (ui) =>
  popup(
    ui,
    { title: 'tip', w: 820, h: 540, close: 'doClose' },
    ui.text('', { as: 'info', y: 50, w: 680, h: 200, fontSize: 38, overflow: 'shrink', wrap: true }),
    ui.button('sure', { y: -160, tap: 'onTap' }),
  ),
);
