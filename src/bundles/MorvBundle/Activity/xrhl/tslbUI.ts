/*
 * Builds a violet popup for several packs, with a sideways list of types above the rewards and the
 * buy button. Choosing a type calls onChangeType, and the component fills the rewards, price and
 * discount for it.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { moneyButton, seal, showcase, showpiece, tray, velvetPopup } from '#bundles/screens/recharge/pieces';
import { TslbUICmpt } from '#game/recharge/push/TslbUICmpt';

/**
 * The scroll holds one hidden toggle, so the type list looks empty at first. The reward row is 154
 * high and scaled by 1.2, about 185, which fits the tray's 270.
 */
export default panel(TslbUICmpt, (ui) =>
  velvetPopup(
    ui,
    'violet',
    { title: 'pack_title', close: 'doClose', closeName: '关闭', w: 980, h: 1340 },
    showcase(ui, 370, showpiece(ui, 'pack')),
    ui.node(
      { name: 'clock', picture: 'kit/pill', w: 560, h: 76, y: 104 },
      ui.rich('', { name: 'title2', as: 'title2', color: '#8dff6a', fontSize: 38, w: 520 }),
    ),
    ui.scroll(
      {
        name: 'ScrollView',
        list: 'tabList',
        horizontal: true,
        w: 900,
        h: 124,
        y: -30,
        flow: { paddingLeft: 14, paddingRight: 14 },
      },
      ui.toggle('', {
        name: 'button',
        picture: 'kit/button/dark',
        w: 280,
        size: 32,
        tap: 'onChangeType',
        caption: {},
        ...HIDDEN,
      }),
    ),
    tray(
      ui,
      { w: 880, h: 270, y: -246 },
      ui.row({ name: 'itemList', node: 'itemList', h: 154, gapX: 26, scale: 1.2 }),
    ),
    moneyButton(ui, { name: 'btn_buy', tap: 'onbuy', y: -520 }, { as: 'price' }),
    seal(ui, { name: 'adv', node: 'adv', x: 280, y: -480 }, { as: 'discount' }),
  ),
);
