/*
 * Lays out the rename popup: a line of tips, a centred edit box limited to 16 characters, and a
 * confirm button whose caption starts empty.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

export default bare((ui) =>
  popup(ui, {
    title: 'profileRename',
    close: true,
    maskName: 'MaskBg',
    w: 860,
    body: [
      ui.text('', { name: 'tips', fontSize: 40 }),
      ui.editBox('', { name: 'EditBox', w: 700, h: 104, fontSize: 48, align: 'center', maxLength: 16 }),
    ],
    footer: ui.button('', { name: 'BtnConfirm', w: 360, caption: {} }),
  }),
);
