import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { glyphFrames, levelStars, oneLine } from '#bundles/screens/lineup/pieces';
import { LineupSkillItemCmpt } from '#game/hero/lineup/LineupSkillItemCmpt';

export default panel(
  LineupSkillItemCmpt,
  (ui) =>
    ui.node(
      { w: 172, h: 204, picture: 'MorvBundle/lineup/card' },
      ui.sprite('', { name: 'fg', as: 'fg', y: 24, w: 148, h: 148 }),
      ui.sprite('', { name: 'icon', as: 'icon', y: 24, w: 98, h: 98 }),
      ui.sprite('kit/icon/lock', { name: 'lock', node: 'lock', x: 44, y: -12, w: 54, h: 54 }),
      levelStars(ui, 'star', 30, { node: 'stars', y: -38 }),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'can', node: 'can', y: -32, w: 160, h: 48 },
        ui.label('lineupUnlock', { ...oneLine(146, 26), y: 2 }),
      ),
      ui.text('', { ...oneLine(162, 25), name: 'name', as: 'nameLabel', y: -74 }),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'use', node: 'useNode', x: -60, y: 76, w: 60, h: 52 },
        ui.text('', { ...oneLine(44, 32), as: 'useIcon', y: 2 }),
      ),
      redPoint(ui, { node: 'red', x: 70, y: 86 }),
    ),
  glyphFrames,
);
