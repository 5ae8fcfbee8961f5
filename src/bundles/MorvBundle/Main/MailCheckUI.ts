import { bare } from '#bundles/kit/Layout';
import { HIDDEN, square } from '#bundles/kit/places';
import { popup } from '#bundles/kit/popup';
import { fromLeft, oneLine } from '#bundles/kit/texts';
import { claimedStamp } from '#bundles/screens/tasks/rows';

const FOOT = -490;

export default bare((ui) =>
  popup(
    ui,
    { close: true, w: 940, h: 1180, maskName: 'MaskBg' },
    ui.sprite('MorvBundle/Mail/paper', { y: 206, w: 860, h: 660 }),
    ui.sprite('MorvBundle/Mail/owl', { y: 610, ...square(300) }),
    ui.text('', { name: 'MailTitleLabel', y: 432, ...oneLine(780, 48), look: 'ink' }),
    ui.scroll(
      { name: 'MailTextScrollView', y: 142, w: 780, h: 470 },
      ui.text('', { name: 'MailText', w: 780, align: 'left', fontSize: 38, lineHeight: 56, wrap: true }),
    ),
    ui.node(
      { name: 'Tray', y: -276, w: 860, h: 256, picture: 'MorvBundle/chat/board' },
      ui.label('mail_enclosed', { ...fromLeft(-400, 400, 32), y: 94, look: 'gold' }),
    ),
    ui.scroll({ name: 'ScrollView', y: -302, w: 810, h: 180, horizontal: true }),
    ui.button(
      '',
      { name: 'BtnGet', y: FOOT, w: 360, h: 120, tone: 'green', ...HIDDEN },
      ui.text('', { name: 'TitleLabel', y: 4, ...oneLine(320, 50), look: 'title' }),
    ),
    claimedStamp(ui, { name: 'GetIcon', y: FOOT, scale: 1.2 }),
  ),
);
