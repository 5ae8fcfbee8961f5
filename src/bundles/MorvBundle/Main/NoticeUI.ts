/*
 * Shows announcements under a picture of the town square: a strip of tabs that scrolls sideways,
 * and below it a dark panel with the text scrolling inside. Both scroll areas start empty; the
 * inactive 'btnCell' and 'NoticeText' stand outside them as a tab and a text.
 */
import { bare } from '#bundles/kit/Layout';
import { popup, ribbon } from '#bundles/kit/popup';
import { townSquare } from '#bundles/screens/post/scenes';

/**
 * The tab and its two faces have the same size. 'choose' comes after 'normal' and so covers it
 * completely when it is shown.
 */
const TAB = { w: 270, h: 88 } as const;

/** A row of tabs with the selected announcement below. */
export default bare((ui) =>
  popup(
    ui,
    { close: true, w: 1000, h: 1620, maskName: 'MaskBg' },
    townSquare(ui, { y: 604 }),
    ui.scroll({ name: 'scroll', y: 396, w: 920, h: 104, horizontal: true, vertical: false }),
    ui.node({ y: -216, w: 920, h: 1090, picture: 'kit/panel/dark' }),
    ui.scroll({ name: 'scroll2', y: -216, w: 840, h: 1020 }),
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
      w: 840,
      maxWidth: 840,
      fontSize: 38,
      lineHeight: 58,
    }),
    ui.label('notice_none', { name: 'empty', active: false, y: -216, look: 'light', fontSize: 40 }),
    ribbon(ui, '', { y: 806 }),
    ui.text('', {
      name: 'TitleLabel',
      y: 811,
      w: 490,
      h: 96,
      look: 'title',
      fontSize: 54,
      overflow: 'shrink',
    }),
  ),
);
