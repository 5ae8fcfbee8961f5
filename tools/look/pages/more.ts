import { runes } from '#bundles/icons/runes';
import type { Art } from '#bundles/kit/art';
import { bare } from '#bundles/kit/Layout';
import { runeCircleIds } from '#bundles/ui/runeCircles';
import { heads } from '#game/hero/heroes/heroArt';
import { icons } from '../cells';

/** Avatars, word art, and rarely used icons from the icon collection. */
export default bare((ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all', picture: 'kit/panel' },
    icons(ui, [
      ...Object.keys(runes).map((id): Art => `PropIcon/item/${id}`),
      ...['1000', '1001', '1002', '1005'].map((id): Art => `PropIcon/headIcon/head_${id}`),
      ...[2000, 2003, 2006].map((id): Art => `PropIcon/headBorder/frame_${id}`),
      'PropIcon/item/item_WS_piece_1302',
      ...[...Object.values(heads), 'type1', 'type2', 'type3', 'type4'].map((name): Art => `ui/Hero/${name}`),
      ...[71001, 72001, 73001, 74001].map((id): Art => `formalUI/hero/avater/hero_${id}/idle/0`),
      'ui/Wheel/MainBg',
      ...runeCircleIds.map((id) => `ui/rune/${id}` as const),
    ]),
    ui.row(
      { y: -700, gapX: 30 },
      ...['ui/Text/售罄_cn', 'ui/Text/售罄_en', 'ui/Text/h_已领取_cn', 'ui/Book/card4'].map((art) =>
        ui.sprite(art as Art, { sizeMode: 'frame' }),
      ),
    ),
  ),
);
