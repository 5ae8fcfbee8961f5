import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/screens/wall/pieces';
import { WallSkillSelectItemCmpt } from '#game/castle/wall/skills/WallSkillSelectItemCmpt';

export default panel(WallSkillSelectItemCmpt, (ui) =>
  ui.tappable(
    { name: 'skill', w: 270, h: 240, tap: 'onTap' },
    ui.node({ name: 'select', node: 'select', y: 26 }, ui.sprite('kit/select', square(196))),
    ui.sprite('kit/frame/3', { as: 'bg', ...square(172), y: 26 }),
    ui.sprite('', { as: 'icon', ...square(144), y: 28 }),
    ui.sprite('kit/icon/lock', { node: 'lock', ...square(66), x: 66, y: -34 }),
    ui.text('', { as: 'nameLabel', look: 'light', fontSize: 34, w: 260, h: 46, y: -98 }),
  ),
);
