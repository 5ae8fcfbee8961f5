import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { TipsCostCmpt } from '#game/city/tips/TipsCostCmpt';

/** Confirms a purchase. */
export default panel(TipsCostCmpt, (ui) =>
  tip(ui, {
    title: '',
    titleLabel: { as: 'title' },
    close: 'doClose',
    body: [
      ui.text('', { as: 'info', fontSize: 38 }),
      ui.row(
        { name: 'cost', picture: 'kit/pill', h: 80, paddingLeft: 36, paddingRight: 44, gapX: 14 },
        ui.sprite('', { as: 'itemSprite', w: 64, h: 64 }),
        ui.text('', { as: 'costLabel', look: 'light', fontSize: 40 }),
      ),
    ],
    cancel: { text: 'cancel', tap: 'doClose', caption: { as: 'btnCancelLabel' } },
    confirm: { text: 'sure', tap: 'onTap', caption: { as: 'btnSureLabel' } },
  }),
);
