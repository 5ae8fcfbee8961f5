/*
 * Lists `shortcuts` as buttons in a popup; a tap passes the entry's index, as a string, to
 * `onOpen`.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { shortcuts, UnfinishedCmpt } from '#game/gm/bag/UnfinishedCmpt';

export default panel(UnfinishedCmpt, (ui) =>
  popup(ui, {
    title: 'bag_unfinished',
    close: 'doClose',
    w: 720,
    body: shortcuts.map(({ text }, i) => ui.button(text, { w: 480, h: 96, tap: 'onOpen', data: String(i) })),
  }),
);
