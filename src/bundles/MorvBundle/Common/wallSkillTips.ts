/*
 * Lays out the tip for a wall skill: icon, name, description and a hint about dragging.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import { WallSkillTips } from '#game/skills/drag/WallSkillTips';

const PADDING = { paddingLeft: 28, paddingRight: 28, paddingTop: 24, paddingBottom: 38 };

/**
 * The column is anchored at its bottom edge at y 70, so a longer description makes it grow
 * upwards. The first row needs 88 + 16 + 390 = 494 of the 504 units between the paddings.
 */
export default panel(WallSkillTips, (ui) =>
  ui.node(
    { edges: 'all' },
    ui.node(
      { name: 'bg', node: 'bg' },
      ui.column(
        { picture: 'kit/panel', w: 560, y: 70, anchor: [0.5, 0], gapY: 10, align: 'start', ...PADDING },
        ui.row(
          { gapX: 16 },
          ui.sprite('', { as: 'icon', ...square(88) }),
          ui.text('', { as: 'nameLabel', w: 390, fontSize: 42, align: 'left', wrap: false }),
        ),
        ui.rich('', { as: 'descLabel', fontSize: 30, align: 'left' }),
        ui.label('wall_dragHint', { look: 'good', fontSize: 30, align: 'left' }),
      ),
    ),
  ),
);
