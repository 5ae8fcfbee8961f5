import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { CommonTips2Cmpt } from '#game/city/tips/CommonTips2Cmpt';

/** Shown when the account logs in elsewhere or the network fails. */
export default panel(CommonTips2Cmpt, (ui) =>
  tip(ui, {
    title: 'tip',
    close: 'doClose',
    body: ui.text('', { as: 'info', fontSize: 38 }),
    confirm: { text: 'sure', tap: 'onTap' },
  }),
);
