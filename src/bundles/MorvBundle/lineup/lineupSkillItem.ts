import { redPoint } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { glyphFrames, levelStars } from '#bundles/screens/glyphs/pieces';
import { LineupSkillItemCmpt } from '#game/hero/glyphs/LineupSkillItemCmpt';

export default panel(
  LineupSkillItemCmpt,
  (ui) =>
    ui.node(
      { w: 186, h: 168 },
      ui.sprite('', { name: 'fg', as: 'fg', y: 12, w: 148, h: 148 }),
      ui.sprite('', { name: 'icon', as: 'icon', y: 12, w: 100, h: 100 }),
      ui.sprite('kit/icon/lock', { name: 'lock', node: 'lock', y: 14, w: 56, h: 56 }),
      levelStars(ui, 'star', 30, { node: 'stars', y: -32 }),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'can', node: 'can', y: -16, w: 148, h: 48 },
        ui.label('lineupUnlock', { ...oneLine(136, 24), y: 2 }),
      ),
      ui.sprite(
        'MorvBundle/lineup/nameplate',
        { y: -64, w: 186, h: 40 },
        ui.text('', { ...oneLine(178, 27), name: 'name', as: 'nameLabel', outlineWidth: 0 }),
      ),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'use', node: 'useNode', x: -56, y: 56, w: 54, h: 50 },
        ui.text('', { ...oneLine(44, 32), as: 'useIcon', y: 2 }),
      ),
      redPoint(ui, { node: 'red', x: 60, y: 64 }),
    ),
  glyphFrames,
);
