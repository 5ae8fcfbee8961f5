import type { Art } from '#bundles/kit/art';
import { bare } from '#bundles/kit/Layout';
import { equipment } from '#bundles/PropIcon/items';
import { activities } from '#bundles/PropIcon/marks';
import { icons } from '../cells';

/** Icons of equipment, gems, events and heads. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' },
    icons(ui, [
      ...Object.keys(equipment).flatMap((slot) =>
        [1, 3, 6].map((grade): Art => `PropIcon/equipment/equip_${slot}_${grade}`),
      ),
      ...[1, 2, 3, 4, 5, 6, 7].map((quality): Art => `PropIcon/gem/Icon_gem${quality}`),
      ...Object.keys(activities).map((name): Art => `PropIcon/activityIcon/${name}`),
      ...['1000', '1001', '1002', '1005'].map((id): Art => `PropIcon/headIcon/head_${id}`),
      ...[2000, 2003, 2006].map((id): Art => `PropIcon/headBorder/frame_${id}`),
      ...[1, 2, 3, 4, 5, 6].map((at): Art => `PropIcon/equipmentPos/equip_pos_${at}`),
      'PropIcon/item/item_90002',
      'PropIcon/item/item_glyph201',
      'PropIcon/item/item_WS_piece_1302',
      'ui/Wheel/MainBg',
      'ui/rune/1',
    ]),
    ui.row(
      { y: -700, gapX: 30 },
      ...['ui/Text/售罄_cn', 'ui/Text/售罄_en', 'ui/Text/h_已领取_cn', 'ui/Book/card4'].map((art) =>
        ui.sprite(art as Art, { sizeMode: 'frame' }),
      ),
    ),
  ),
);
