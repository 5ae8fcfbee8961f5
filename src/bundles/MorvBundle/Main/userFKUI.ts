/*
 * Lays out the feedback form around UserFKUIcmpt: a type picker, the UID, a text field and a send
 * button. The three type buttons share onTapType and differ in their data, '1' to '3'. With
 * closeOutside off, a tap beside the window doesn't close the form.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { UserFKUIcmpt } from '#game/city/settings/UserFKUIcmpt';
import { MAX_FEEDBACK_LENGTH } from '#main/net/contracts/feedback';

/**
 * Shared by the picker and its list so that they line up. The picker's lower edge is at 252, and
 * the list hangs from its top edge at 244, growing downwards.
 */
const TYPE = { x: -200, w: 480 } as const;

/** The feedback form. The list of types comes last, so that it drops over the text field. */
export default panel(UserFKUIcmpt, (ui) =>
  popup(
    ui,
    { title: 'settings_feedback', close: 'doClose', closeOutside: false, h: 900 },
    ui.tappable(
      { tap: 'onTapxl', ...TYPE, y: 300, h: 96, picture: 'kit/button/blue' },
      ui.text('', { as: 'typeName', x: -30, y: 4, w: 380, h: 70, look: 'title', fontSize: 40, wrap: false }),
      ui.sprite('kit/icon/arrow', { node: 'xlBtn', x: 190, y: 4, w: 48, h: 48, angle: 180 }),
    ),
    ui.text('UID', { x: 170, y: 300, w: 90, h: 50, look: 'faint', fontSize: 34 }),
    ui.text('', { as: 'uid', x: 330, y: 300, w: 210, h: 50, fontSize: 34, align: 'left', wrap: false }),
    ui.editBox('', {
      as: 'centent',
      y: -10,
      w: 880,
      h: 460,
      fontSize: 36,
      multiline: true,
      maxLength: MAX_FEEDBACK_LENGTH,
    }),
    ui.button('feedback_send', { tap: 'onTap', y: -335, w: 360 }),
    ui.column(
      {
        node: 'nodeList',
        ...TYPE,
        y: 244,
        anchor: [0.5, 1],
        padding: 22,
        gapY: 18,
        picture: 'kit/panel/dark',
        active: false,
      },
      ...['1', '2', '3'].map((data) =>
        ui.button('', { tap: 'onTapType', data, tone: 'tan', w: 430, h: 90, caption: { in: 'labels' } }),
      ),
    ),
  ),
);
