/*
 * Shows a titled popup around a scrolling list that starts without rows; the row layout is handed
 * over separately as `info`.
 */
import { bare, panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { RuleCmpt } from '#game/city/tips/RuleCmpt';

/**
 * The contents must fit the fixed width: 44 + 20 + 740 is 804, within the 812 that the padding
 * leaves.
 */
const paragraph = bare((ui) =>
  ui.row(
    { w: 860, picture: 'kit/panel/row', padding: 24, gapX: 20, grows: false },
    ui.sprite('kit/star', { w: 44, h: 44 }),
    ui.text('', { w: 740, fontSize: 34, align: 'left', wrap: true }),
  ),
);

export default panel(
  RuleCmpt,
  (ui) =>
    popup(ui, {
      title: 'tip',
      titleLabel: { as: 'title' },
      close: 'doClose',
      body: ui.scroll({
        node: 'view',
        list: 'list',
        w: 880,
        h: 650,
        flow: { gapY: 12, paddingTop: 6, paddingBottom: 10 },
      }),
    }),
  () => ({ info: paragraph }),
);
