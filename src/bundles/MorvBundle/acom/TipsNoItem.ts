import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { TipsNoItemCmpt } from '#game/city/TipsNoItemCmpt';

/** Something is short; the button leads to where it can be had. */
export default panel(TipsNoItemCmpt, (ui) =>
  popup(
    ui,
    { title: 'tip', w: 820, h: 520, close: 'doClose' },
    ui.text('', { as: 'label', y: 50, w: 680, h: 140, fontSize: 40, overflow: 'shrink', wrap: true }),
    ui.button('gotobuy', { y: -150, w: 360, tone: 'green', tap: 'onTapGoto' }),
  ),
);
