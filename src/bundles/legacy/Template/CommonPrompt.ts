/*
 * Ties the tip pop-up to `CommonPrompt`: each `as` names the field that receives a label, and both
 * buttons call the same handler, `onTouchEnd`.
 */
import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { CommonPrompt } from '#main/legacy/template/ui/CommonPrompt';

export default panel(CommonPrompt, (ui) =>
  tip(ui, {
    title: '',
    titleLabel: { as: 'lab_title' },
    body: ui.text('', { as: 'lab_content', fontSize: 40 }),
    cancel: { text: '', name: 'btn_cancel', caption: { as: 'lab_cancel' }, tap: 'onTouchEnd' },
    confirm: { text: '', name: 'btn_ok', caption: { as: 'lab_ok' }, tap: 'onTouchEnd' },
  }),
);
