import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import type { Ui } from '#bundles/kit/Ui';
import { TipsCostCmpt } from '#game/city/TipsCostCmpt';

const button = { y: -210, w: 320 } as const;

const price = (ui: Ui<TipsCostCmpt>) =>
  ui.node(
    { name: 'cost', y: -60, w: 300, h: 74, picture: 'kit/pill' },
    ui.sprite('', { as: 'itemSprite', x: -100, w: 64, h: 64 }),
    ui.text('', { as: 'costLabel', x: 30, w: 200, h: 60, look: 'light', fontSize: 40 }),
  );

/** Asks before something is paid for. */
export default panel(TipsCostCmpt, (ui) =>
  popup(
    ui,
    { title: '', titleLabel: { as: 'title' }, w: 880, h: 640, close: 'doClose' },
    ui.text('', { as: 'info', y: 110, w: 740, h: 200, fontSize: 38, overflow: 'shrink', wrap: true }),
    price(ui),
    ui.button('cancel', {
      ...button,
      x: -200,
      tone: 'blue',
      tap: 'doClose',
      caption: { as: 'btnCancelLabel' },
    }),
    ui.button('sure', { ...button, x: 200, tap: 'onTap', caption: { as: 'btnSureLabel' } }),
  ),
);
