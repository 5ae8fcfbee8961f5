import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import { TipsNormalCmpt } from '#game/city/TipsNormalCmpt';

/** The plain tip: a question with a way on and a way back. */
export default panel(TipsNormalCmpt, (ui) =>
  popup(
    ui,
    { title: '', titleLabel: { as: 'title' }, w: 880, h: 640, close: 'doClose' },
    ui.text('', { as: 'info', y: 85, w: 740, h: 260, fontSize: 38, overflow: 'shrink', wrap: true }),
    ui.checkbox('bcdlbzts', { name: 'TipOfTheDay', as: 'toggle', x: -320, y: -95, click: 'onTapToggle' }),
    ui.row(
      { y: -210, w: 760, h: 120, gapX: 50, grows: false, fromStart: false },
      ui.button('cancel', { name: 'btn1', node: 'btn1', tone: 'blue', w: 320, tap: 'doClose' }),
      ui.button('sure', { name: 'btn2', w: 320, tap: 'onTap', caption: { as: 'btnLabel' } }),
    ),
  ),
);
