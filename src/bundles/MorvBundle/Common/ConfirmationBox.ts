/*
 * Builds a plain confirmation box whose message and two buttons are reached by name.
 */
import { bare } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';

export default bare((ui) =>
  tip(ui, {
    title: '',
    close: true,
    closeName: 'closeBtn',
    body: ui.text('', { name: 'Content', fontSize: 38 }),
    cancel: { text: 'cancel', name: 'cancelBtn' },
    confirm: { text: 'sure', name: 'sureBtn' },
  }),
);
