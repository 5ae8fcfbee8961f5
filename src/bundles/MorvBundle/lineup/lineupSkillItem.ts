import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { glyphFrames, levelStars, oneLine } from '#bundles/screens/lineup/pieces';
import { LineupSkillItemCmpt } from '#game/hero/lineup/LineupSkillItemCmpt';

export default panel(
  LineupSkillItemCmpt,
  (ui) =>
    ui.node(
      { w: 156, h: 142 },
      ui.sprite('', { name: 'fg', as: 'fg', y: 4, w: 138, h: 138 }),
      ui.sprite('', { name: 'icon', as: 'icon', y: 4, w: 92, h: 92 }),
      ui.sprite('kit/icon/lock', { name: 'lock', node: 'lock', y: 8, w: 56, h: 56 }),
      levelStars(ui, 'star', 25, { node: 'stars', y: -27 }),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'can', node: 'can', y: -16, w: 148, h: 48 },
        ui.label('lineupUnlock', { ...oneLine(136, 24), y: 2 }),
      ),
      ui.sprite(
        'MorvBundle/lineup/nameplate',
        { y: -54, w: 156, h: 34 },
        ui.text('', { ...oneLine(150, 22), name: 'name', as: 'nameLabel', outlineWidth: 0 }),
      ),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'use', node: 'useNode', x: -50, y: 46, w: 54, h: 50 },
        ui.text('', { ...oneLine(44, 32), as: 'useIcon', y: 2 }),
      ),
      redPoint(ui, { node: 'red', x: 56, y: 54 }),
    ),
  glyphFrames,
);
