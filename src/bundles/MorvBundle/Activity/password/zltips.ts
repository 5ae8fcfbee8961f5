/*
 * Builds the confirmation popup for resetting the pass; closing and cancelling both end in
 * doClose, while confirming goes to onTapReset instead.
 */
import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { Zltips } from '#game/recharge/pass/Zltips';

export default panel(Zltips, (ui) =>
  tip(ui, {
    title: 'offers_pass',
    close: 'doClose',
    body: [
      ui.label('resettip', { fontSize: 44 }),
      ui.label('pass_resetTerms', { look: 'faint', fontSize: 32 }),
    ],
    cancel: { text: 'cancel', tap: 'doClose' },
    confirm: { text: 'pass_reset', name: 'reset', tap: 'onTapReset' },
  }),
);
