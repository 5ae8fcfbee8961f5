import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { HotUpdate } from '#game/states/hotUpdate/HotUpdate';

/** The offer of a newer client, in the native app. */
export default panel(HotUpdate, (ui) =>
  popup(ui, {
    title: 'updateTitle',
    body: ui.column(
      { paddingTop: 30, paddingBottom: 30, gapY: 36 },
      ui.row(
        { picture: 'kit/pill', h: 80, paddingLeft: 44, paddingRight: 44 },
        ui.text('', { as: 'lb_version', look: 'light', fontSize: 40 }),
      ),
      ui.text('', { as: 'lb_tip', fontSize: 38 }),
      ui.bar(
        { as: 'progressBar', w: 780, h: 56 },
        ui.text('', { as: 'lb_progress', look: 'light', fontSize: 34 }),
      ),
    ),
    footer: [
      ui.button('updateExit', { w: 320, tone: 'blue', tap: 'onTapExit' }),
      ui.button('updateNow', { node: 'btn_sure', w: 320, tap: 'onTapUpdate' }),
      ui.button('updateRetry', { node: 'btn_retry', w: 320, tap: 'onTapRetry' }),
    ],
  }),
);
