import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { part } from '#bundles/kit/Ui';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { RewardShowView } from '#game/city/levels/RewardShowView';

const BUBBLE_Y = -150;

/** What a level box holds. Like the level list, the bubble keeps its distance from the screen's bottom. */
export default panel(RewardShowView, (ui) =>
  ui.node(
    WHOLE,
    ui.tappable({ name: 'SpriteSplash', edges: 'all', tap: 'onTapOutside' }),
    ui.node(
      { w: 1080, h: 2160, edges: { centerX: 0, bottom: 0 } },
      ui.node(
        { name: 'Root', node: 'root' },
        ui.sprite('MorvBundle/City/boxBubble', {
          name: 'Sprite',
          node: 'bubble',
          y: BUBBLE_Y,
          w: 520,
          h: 210,
          with: [part(TouchBlocker)],
        }),
        ui.row({ node: 'itemContainer', y: BUBBLE_Y, h: 154, gapX: 8 }),
      ),
    ),
  ),
);
