/*
 * Lays out a plain rules popup whose title and rich text are filled in by node name.
 */
import { bare } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';

export default bare((ui) =>
  popup(ui, {
    title: '',
    titleLabel: { name: 'TipsTitle' },
    close: true,
    body: ui.column(
      { picture: 'kit/panel/inset', padding: 30, align: 'start' },
      ui.rich('', { name: 'TipsContent', fontSize: 34 }),
    ),
  }),
);
