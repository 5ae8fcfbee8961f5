import { bare } from '#bundles/kit/Layout';
import { popup, ribbon } from '#bundles/kit/popup';

const TAB = { w: 270, h: 88 } as const;

/** A row of tabs with the selected announcement below. */
export default bare((ui) =>
  popup(
    ui,
    { close: true, h: 1400, maskName: 'MaskBg' },
    ui.scroll({ name: 'scroll', y: 560, w: 880, h: 104, horizontal: true, vertical: false }),
    ui.node({ y: -60, w: 880, h: 1080, picture: 'kit/panel/dark' }),
    ui.scroll({ name: 'scroll2', y: -60, w: 800, h: 1010 }),
    ui.tappable(
      { name: 'btnCell', active: false, transition: 'none', ...TAB },
      ui.sprite('kit/button/tan', { name: 'normal', ...TAB }),
      ui.sprite('kit/button/gold', { name: 'choose', ...TAB }),
      ui.text('', { name: 'lab', y: 4, w: 230, h: 70, look: 'light', fontSize: 36, overflow: 'shrink' }),
    ),
    ui.rich('', {
      name: 'NoticeText',
      active: false,
      look: 'light',
      w: 800,
      maxWidth: 800,
      fontSize: 38,
      lineHeight: 58,
    }),
    ui.label('notice_none', { name: 'empty', active: false, y: -60, look: 'light', fontSize: 40 }),
    ribbon(ui, '', { y: 696 }),
    ui.text('', {
      name: 'TitleLabel',
      y: 701,
      w: 490,
      h: 96,
      look: 'title',
      fontSize: 54,
      overflow: 'shrink',
    }),
  ),
);
