/*
 * Lays out a two-button question for DialogCmpt: a line of text, an item picture with its count,
 * then a second line. The labels start empty and are reached through their `as` names; the buttons
 * call `onCancel` and `onSure`.
 */
import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { DialogCmpt } from '#game/city/dialogs/DialogCmpt';

export default panel(DialogCmpt, (ui) =>
  tip(ui, {
    title: 'hint',
    titleLabel: { as: 'titleStr' },
    close: 'doClose',
    body: ui.column(
      { gapY: 18 },
      ui.text('', { as: 'frontLabel', fontSize: 40 }),
      ui.row(
        { picture: 'kit/pill', h: 96, paddingLeft: 36, paddingRight: 44, gapX: 14 },
        ui.sprite('PropIcon/item/item_10001', { w: 76, h: 76 }),
        ui.text('', { as: 'countLabel', look: 'light', fontSize: 46 }),
      ),
      ui.text('', { as: 'afterLabel', fontSize: 40 }),
    ),
    cancel: { text: 'cancel', name: 'cancel', tap: 'onCancel' },
    confirm: { text: 'sure', name: 'sure', tap: 'onSure' },
  }),
);
