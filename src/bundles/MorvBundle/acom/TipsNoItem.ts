import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { TipsNoItemCmpt } from '#game/city/TipsNoItemCmpt';

/** Something is short; the button leads to where it can be had. */
export default panel(TipsNoItemCmpt, (ui) =>
  tip(ui, {
    title: 'tip',
    close: 'doClose',
    body: ui.text('', { as: 'label', fontSize: 40 }),
    confirm: { text: 'gotobuy', w: 360, tone: 'green', tap: 'onTapGoto' },
  }),
);
