import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { TipsNoItemCmpt } from '#game/city/TipsNoItemCmpt';

/** Shown when the player lacks an item; the button leads to its source. */
export default panel(TipsNoItemCmpt, (ui) =>
  tip(ui, {
    title: 'tip',
    close: 'doClose',
    body: ui.text('', { as: 'label', fontSize: 40 }),
    confirm: { text: 'gotobuy', w: 360, tone: 'green', tap: 'onTapGoto' },
  }),
);
