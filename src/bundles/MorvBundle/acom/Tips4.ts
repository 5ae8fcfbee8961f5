import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { TipsNormalCmpt } from '#game/city/tips/TipsNormalCmpt';

/** The standard dialog: a question with confirm and cancel buttons. */
export default panel(TipsNormalCmpt, (ui) =>
  tip(ui, {
    title: '',
    titleLabel: { as: 'title' },
    close: 'doClose',
    body: ui.text('', { as: 'info', fontSize: 38 }),
    again: { text: 'bcdlbzts', name: 'TipOfTheDay', as: 'toggle' },
    cancel: { text: 'cancel', name: 'btn1', node: 'btn1', tap: 'doClose' },
    confirm: { text: 'sure', name: 'btn2', tap: 'onTap', caption: { as: 'btnLabel' } },
  }),
);
