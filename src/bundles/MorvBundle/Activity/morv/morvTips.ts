/*
 * Lays out the warning for a deck that isn't full, offering to go back, fight anyway or stop the
 * reminder.
 */
import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { MorvTipsCmpt } from '#game/modes/morv/screen/MorvTipsCmpt';

export default panel(MorvTipsCmpt, (ui) =>
  tip(ui, {
    title: 'morv_notFull',
    close: 'doClose',
    body: ui.label('morvtip04', { fontSize: 38 }),
    again: { text: 'morv_noReminder', as: 'toggle', tap: 'onToggle' },
    cancel: { text: 'morv_goBack', tap: 'onGoto' },
    confirm: { text: 'morv_fight', tap: 'onTap' },
  }),
);
