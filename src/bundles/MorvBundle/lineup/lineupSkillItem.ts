/*
 * Lays out one skill slot: framed icon, level stars, nameplate, and marks for locked, unlockable,
 * in use and upgradable. Sprites and texts created with an empty string have no content here; `as`
 * and `node` tie them to `LineupSkillItemCmpt`, while `glyphFrames` supplies its frame pictures.
 */
import { upArrow } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { oneLine } from '#bundles/kit/texts';
import { glyphFrames, levelStars } from '#bundles/screens/glyphs/pieces';
import { LineupSkillItemCmpt } from '#game/hero/glyphs/LineupSkillItemCmpt';

/**
 * Later children lie over earlier ones, so the lock and the tag cover the icon. The nameplate's
 * lower edge meets that of the 180-high slot: -67 - 23 = -90.
 */
export default panel(
  LineupSkillItemCmpt,
  (ui) =>
    ui.node(
      { w: 228, h: 180 },
      ui.sprite('', { name: 'fg', as: 'fg', y: 16, w: 152, h: 152 }),
      ui.sprite('', { name: 'icon', as: 'icon', y: 16, w: 104, h: 104 }),
      ui.sprite('kit/icon/lock', { name: 'lock', node: 'lock', y: 18, w: 56, h: 56 }),
      levelStars(ui, 'star', 30, { node: 'stars', y: -30 }),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'can', node: 'can', y: -14, w: 164, h: 52 },
        ui.label('lineupUnlock', { ...oneLine(150, 30), y: 2 }),
      ),
      ui.sprite(
        'MorvBundle/lineup/nameplate',
        { y: -67, w: 226, h: 46 },
        ui.text('', { ...oneLine(216, 31), name: 'name', as: 'nameLabel', outlineWidth: 0 }),
      ),
      ui.sprite(
        'MorvBundle/lineup/tag',
        { name: 'use', node: 'useNode', x: -58, y: 60, w: 54, h: 50 },
        ui.text('', { ...oneLine(44, 32), as: 'useIcon', y: 2 }),
      ),
      upArrow(ui, { node: 'red', x: 62, y: 62 }),
    ),
  glyphFrames,
);
