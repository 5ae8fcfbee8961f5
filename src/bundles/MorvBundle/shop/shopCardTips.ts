/*
 * Lays out the confirmation tip shown for a month card purchase, with texts filled by
 * ShopCardTipsCmpt.
 */
import { panel } from '#bundles/kit/Layout';
import { tip } from '#bundles/kit/tip';
import { EMBLEM } from '#bundles/screens/recharge/art';
import { artOf } from '#bundles/screens/recharge/pieces';
import { ShopCardTipsCmpt } from '#game/recharge/cards/ShopCardTipsCmpt';

/**
 * Both emblems are placed without being hidden, so choosing one is left to the component. Cancel
 * and close share doClose.
 */
export default panel(ShopCardTipsCmpt, (ui) =>
  tip(ui, {
    title: '购买提示',
    close: 'doClose',
    body: [
      ui.sprite(artOf('valueCard'), { node: 'valueEmblem', ...EMBLEM }),
      ui.sprite(artOf('privilegeCard'), { node: 'privilegeEmblem', ...EMBLEM }),
      ui.text('', { as: 'titleType', fontSize: 37 }),
      ui.text('', { name: 'des', as: 'des', look: 'faint', fontSize: 32 }),
    ],
    cancel: { text: 'cancel', tap: 'doClose' },
    confirm: { text: '确定', as: 'btn_Buy', tap: 'onTap' },
  }),
);
