import { frameAt } from '#bundles/kit/art';
import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { art, dealBadge, stamp } from '#bundles/screens/research/pieces';
import { cellRow } from '#bundles/screens/tasks/rows';
import { SkillResrearchShopItemCmpt } from '#game/events/research/SkillResrearchShopItemCmpt';

export default panel(
  SkillResrearchShopItemCmpt,
  (ui) =>
    ui.node(
      { w: 880, h: 250, picture: art('glass') },
      ui.text('', {
        as: 'title',
        x: -408,
        y: 80,
        ...oneLine(540, 42),
        look: 'gold',
        anchor: FROM_LEFT,
        align: 'left',
      }),
      cellRow(ui, { node: 'itemList', x: -408, y: -32, scale: 0.88, anchor: FROM_LEFT }),
      dealBadge(ui, 150, { x: 70, y: -28 }),
      ui.text('', { as: 'limitLabel', x: 296, y: 50, ...oneLine(240, 32) }),
      ui.button(
        '',
        { node: 'btn', tap: 'onTap', x: 296, y: -36, w: 230, h: 100 },
        ui.text('', { as: 'btnLabel', y: 4, ...oneLine(200, 42), look: 'title' }),
        redPoint(ui, { node: 'red', x: 106, y: 42 }),
      ),
      stamp(ui, 'research_sold_out', { node: 'soldout', x: 296 }),
    ),
  () => ({ btnFrames: [frameAt('kit/button/green'), frameAt('kit/button/gold')] }),
);
