import { panel } from '#bundles/kit/Layout';
import { CampaignStartView } from '#game/modes/campaign/CampaignStartView';

/** The city page: the current level and its start button. */
export default panel(CampaignStartView, (ui) =>
  ui.node(
    { w: 1080, h: 2160, edges: 'all' },
    ui.node(
      { name: 'Start', w: 520, h: 320, edges: { centerX: 0, bottom: 300 } },
      ui.node(
        { y: 116, w: 380, h: 84, picture: 'kit/pill' },
        ui.text('', { as: 'levelName', w: 340, h: 72, look: 'light', fontSize: 52, overflow: 'shrink' }),
      ),
      ui.button(
        'startBattle',
        { name: 'BtnStart', tap: 'onStart', y: -50, w: 500, h: 200, size: 76, caption: { y: 36, h: 96 } },
        ui.sprite('MorvBundle/Sprite/Goods/stamina', { x: -44, y: -42, w: 60, h: 60 }),
        ui.text('', { as: 'cost', x: 40, y: -42, w: 100, h: 56, look: 'light', fontSize: 46 }),
      ),
    ),
  ),
);
