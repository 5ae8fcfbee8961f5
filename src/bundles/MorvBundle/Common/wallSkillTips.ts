import { panel } from '#bundles/kit/Layout';
import { WallSkillTips } from '#game/skills/drag/WallSkillTips';

export default panel(WallSkillTips, (ui) =>
  ui.node(
    { edges: 'all' },
    ui.node(
      { name: 'bg', node: 'bg' },
      ui.sprite(
        'kit/panel',
        { w: 560, h: 290, y: 215 },
        ui.sprite('', { as: 'icon', w: 88, h: 88, x: -206, y: 78 }),
        ui.text('', {
          as: 'nameLabel',
          w: 390,
          h: 60,
          x: 50,
          y: 78,
          fontSize: 42,
          align: 'left',
          wrap: false,
        }),
        ui.rich('', { as: 'descLabel', w: 500, y: 22, anchor: [0.5, 1], fontSize: 30, align: 'left' }),
      ),
    ),
  ),
);
