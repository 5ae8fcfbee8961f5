/*
 * Shows one opened mail: the letter on its paper, a tray of attachments, and below it the claim
 * button and the stamp for a claimed mail. The owl sits above the popup's top edge. The letter
 * hangs on the paper's top and bottom edges, so it follows when the paper is resized: at a height
 * of 660 it gets 660 - 158 - 34 = 468.
 */
import { bare } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import { claimedStamp } from '#bundles/screens/tasks/rows';

/**
 * The width equals that of the 'Letter' scroll, so the text wraps there and needs scrolling in one
 * direction only.
 */
const TEXT = { w: 780, align: 'left', fontSize: 38, lineHeight: 56, wrap: true } as const;

/** Code fits the sheet of paper to the text; without attachments only the paper is left. */
export default bare((ui) =>
  popup(
    ui,
    {
      close: true,
      w: 940,
      maskName: 'MaskBg',
      body: [
        ui.node(
          { name: 'Paper', w: 860, h: 660, picture: 'MorvBundle/Mail/paper' },
          ui.text('', { name: 'MailTitleLabel', edges: { top: 68 }, ...oneLine(780, 48), look: 'ink' }),
          ui.scroll(
            { name: 'Letter', w: 780, edges: { top: 158, bottom: 34 } },
            ui.text('', { name: 'MailText', ...TEXT }),
          ),
        ),
        ui.node(
          { name: 'Tray', w: 860, h: 256, picture: 'MorvBundle/chat/board' },
          ui.label('mail_enclosed', { ...fromLeft(-400, 400, 32), y: 94, look: 'gold' }),
          ui.scroll({ name: 'Attachments', y: -26, w: 810, h: 180, horizontal: true }),
        ),
        ui.button(
          '',
          { name: 'BtnGet', w: 360, h: 120, tone: 'green', ...HIDDEN },
          ui.text('', { name: 'TitleLabel', y: 4, ...oneLine(320, 50), look: 'title' }),
        ),
        claimedStamp(ui, { name: 'GetIcon', scale: 1.2 }),
      ],
    },
    ui.sprite('MorvBundle/Mail/owl', { edges: { top: -170 }, ...square(300) }),
  ),
);
