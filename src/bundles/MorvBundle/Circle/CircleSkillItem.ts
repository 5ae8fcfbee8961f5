/*
 * Lays out one rune cell with icon, lock and name, which CircleMainUI passes on as `skillPrefab`;
 * a tap anywhere on it calls onTap of CircleSkillItemCmpt.
 */
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { CircleSkillItemCmpt } from '#game/hero/circle/CircleSkillItemCmpt';

export default panel(CircleSkillItemCmpt, (ui) =>
  ui.tappable(
    { name: 'rune', w: 200, h: 200, tap: 'onTap' },
    ui.sprite('', { name: 'icon', as: 'icon', y: 22, w: 150, h: 150 }),
    ui.sprite('kit/icon/lock', { node: 'lock', x: 52, y: -26, w: 60, h: 60 }),
    ui.text('', { ...oneLine(200, 30), as: 'nameLabel', y: -80 }),
  ),
);
