/*
 * Asks for confirmation before vouchers are spent, for UseCardCmpt, showing the cost and the
 * balance caption on a wallet panel.
 */
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { tip } from '#bundles/kit/tip';
import { turningRays } from '#bundles/kit/turningRays';
import { EMBLEM } from '#bundles/screens/recharge/art';
import { artOf, floats } from '#bundles/screens/recharge/pieces';
import { UseCardCmpt } from '#game/recharge/UseCardCmpt';

/**
 * Closing and cancelling both go to onCancel, so just the confirm button reaches onTap. Width and
 * height of the emblem are scaled by the same 0.72 to keep its proportions, and it shares x -205
 * with the rays to stay centred on them.
 */
export default panel(UseCardCmpt, (ui) =>
  tip(ui, {
    title: '购买提示',
    close: 'onCancel',
    body: [
      ui.text('', { name: 'question', as: 'question', fontSize: 44 }),
      ui.node(
        { name: 'wallet', picture: artOf('teal'), w: 720, h: 270 },
        turningRays(ui, 300, { x: -205, opacity: 170 }),
        ui.sprite(artOf('vouchers'), { w: EMBLEM.w * 0.72, h: EMBLEM.h * 0.72, x: -205, with: [floats()] }),
        ui.label('代金券', { ...oneLine(380, 44), look: 'gold', x: 125, y: 74 }),
        ui.rich('', { as: 'costRich', color: '#ffffff', fontSize: 62, w: 400, x: 125 }),
        ui.label('voucher_balance', { ...oneLine(380, 28), x: 125, y: -70 }),
      ),
      ui.label('每日、每周任务的活跃度奖励中有代金券', { look: 'faint', fontSize: 30 }),
    ],
    cancel: { text: 'cancel', tap: 'onCancel' },
    confirm: { text: '确定', tap: 'onTap' },
  }),
);
