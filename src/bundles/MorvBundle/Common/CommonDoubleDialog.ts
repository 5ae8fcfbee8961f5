/*
 * Builds a confirmation tip with two alternative bodies: a row of texts and icons, and a plain
 * message. The row is visible at first and the message is hidden, so a caller who wants the
 * message must switch both nodes.
 */
import { bare } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';

export default bare((ui) => {
  const amount = (name: string) => ui.text('', { name, look: 'light', fontSize: 42 });
  const icon = (name: string) => ui.sprite('', { name, w: 80, h: 80 });
  // The empty texts keep their names for callers to fill.
  return tip(ui, {
    title: '',
    close: true,
    closeName: 'closeBtn',
    maskName: 'SpriteSplash',
    body: [
      ui.row(
        { name: 'skillLevelUpNode', gapX: 10 },
        ui.text('', { name: 'lab1', fontSize: 40 }),
        icon('icon1'),
        amount('lab2'),
        icon('icon2'),
        amount('lab3'),
        ui.text('', { name: 'lab4', fontSize: 40 }),
      ),
      ui.column({ name: 'labelNode', active: false }, ui.text('', { name: 'content', fontSize: 38 })),
    ],
    again: { text: 'bcdlbzts', name: 'TipOfTheDay', active: false },
    cancel: { text: '', name: 'cancelBtn', caption: { name: 'name' } },
    confirm: { text: '', name: 'sureBtn', caption: { name: 'name' } },
  });
});
