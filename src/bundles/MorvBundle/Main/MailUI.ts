/*
 * Lists the mails in a scroll area under a picture of the post road, with a note for an empty
 * list, a line of tips and a button below. The list starts empty. 'MailItem' is one complete row
 * that stands hidden outside the list.
 */
import { redPoint } from '#bundles/kit/itemCell';
import { bare } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import { postRoad } from '#bundles/screens/post/scenes';
import { emptyNote } from '#bundles/screens/social/pieces';

/**
 * The three state pictures share this place, so a row should show one at a time. They end at -350
 * + 62 = -288, just left of the texts, which start at -266.
 */
const STATE = { x: -350, ...square(124) };

/**
 * The title plate comes last because it straddles the popup's top edge and must lie over it: its
 * middle is at 806, the edge at 1620 / 2 = 810.
 */
export default bare((ui) =>
  popup(
    ui,
    { close: true, w: 1000, h: 1620, maskName: 'MaskBg' },
    postRoad(ui, { y: 604 }),
    ui.scroll({
      name: 'ScrollMailContent',
      y: -56,
      w: 920,
      h: 1010,
      flow: { paddingTop: 12, paddingBottom: 12 },
    }),
    emptyNote(ui, 11, 'mail_none', { y: -40 }),
    ui.text('', { name: 'TipsLabel', y: -598, ...oneLine(880, 30), look: 'faint' }),
    ui.button(
      '',
      { name: 'BtnGet', y: -700, w: 400, h: 124 },
      ui.text('', { name: 'TitleLabel', y: 4, ...oneLine(360, 50), look: 'title' }),
    ),
    ui.tappable(
      { name: 'MailItem', w: 880, h: 170, picture: 'kit/panel/row', transition: 'none', ...HIDDEN },
      ui.sprite('MorvBundle/Mail/sealed', { name: 'Stat1', ...STATE }),
      ui.sprite('MorvBundle/Mail/opened', { name: 'Stat2', ...STATE }),
      ui.sprite('MorvBundle/Mail/parcel', { name: 'Stat3', ...STATE }),
      ui.text('', { name: 'MailTitle', ...fromLeft(-266, 520, 38), y: 30 }),
      ui.text('', { name: 'MailTime', ...fromLeft(264, 146, 28), y: 30, look: 'faint', align: 'right' }),
      ui.text('', { name: 'MailPreview', ...fromLeft(-266, 676, 29), y: -30, look: 'faint' }),
      redPoint(ui, { x: 424, y: 70 }),
    ),
    ui.node(
      { name: 'MailTitleBg', y: 806, w: 560, h: 106, picture: 'kit/panel/title' },
      ui.text('', { name: 'TitleLabe', y: 5, ...oneLine(500, 54), look: 'title' }),
    ),
  ),
);
