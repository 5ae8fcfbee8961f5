import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

/** An agreement text. Code fits the panel to it; a long one scrolls. */
export default bare((ui) =>
  popup(
    ui,
    {
      title: '',
      titleLabel: { name: 'TitleLabel' },
      close: true,
      body: ui.scroll({ name: 'scroll2', h: 300 }),
      footer: ui.label('点击空白处关闭弹窗', { look: 'faint', fontSize: 32 }),
    },
    ui.rich('', {
      name: 'NoticeText',
      active: false,
      maxWidth: 840,
      look: 'ink',
      bold: false,
      fontSize: 38,
      lineHeight: 60,
    }),
  ),
);
