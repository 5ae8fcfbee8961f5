import { bare } from '#bundles/kit/Layout';
import { popup, ribbon } from '#bundles/kit/popup';

/** One agreement text to scroll through. */
export default bare((ui) =>
  popup(
    ui,
    { close: true, h: 1400 },
    ui.scroll({ name: 'scroll2', y: -20, w: 840, h: 1230 }),
    ui.rich('', {
      name: 'NoticeText',
      active: false,
      w: 840,
      maxWidth: 840,
      look: 'ink',
      bold: false,
      fontSize: 38,
      lineHeight: 60,
    }),
    ribbon(ui, '', 696, 540, { name: 'TitleLabel' }),
    ui.label('点击空白处关闭弹窗', { y: -760, w: 700, h: 60, look: 'light', fontSize: 34 }),
  ),
);
