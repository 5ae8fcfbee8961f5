/*
 * Draws a hero's square tile: frame, icon, type, level and a row for the stars, with marks for the
 * tile's various states on top. The whole tile calls onTap. Many marks start hidden, and
 * HeroHeadCmpt reaches them by the names given in `as` and `node`.
 */
import { upArrow } from '#bundles/kit/itemCell';
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { HeroHeadCmpt } from '#game/hero/heroes/HeroHeadCmpt';

/**
 * The frame, the glow and the dimming share this size, so they cover each other exactly; 'effect2'
 * at 172 stands out by 9 on each side.
 */
const cell = { w: 154, h: 154 };

export default panel(HeroHeadCmpt, (ui) =>
  ui.tappable(
    { ...cell, tap: 'onTap' },
    ui.sprite('kit/select', { node: 'effect2', w: 172, h: 172, ...HIDDEN }),
    ui.sprite('kit/frame/1', { as: 'bg', ...cell }),
    ui.sprite('kit/glow', { as: 'fg', ...cell, opacity: 110, ...HIDDEN }),
    ui.tappable({ name: 'icon', node: 'icon', picture: 'kit/icon/plus', y: 4, w: 128, h: 128 }),
    ui.sprite('', { as: 'typeIcon', x: -56, y: 56, w: 50, h: 50 }),
    ui.text('', { ...oneLine(110, 32), as: 'level', x: 16, y: -40, align: 'right' }),
    ui.row({ node: 'qz_xx_list', y: -70, h: 32 }),
    ui.text('S', { ...oneLine(50, 44), node: 'sTag', x: 56, y: 52, color: '#ffd54a', ...HIDDEN }),
    ui.sprite(
      'MorvBundle/lineup/tag',
      { node: 'yFight', y: 78, w: 120, h: 48, ...HIDDEN },
      ui.label('出战中', { ...oneLine(112, 30), y: 2 }),
    ),
    ui.sprite('kit/check/mark', { as: 'select', w: 80, h: 80, ...HIDDEN }),
    ui.sprite('kit/dim', { node: 'sethaNode', ...cell, ...HIDDEN }),
    upArrow(ui, { node: 'red', x: 62, y: 62 }),
  ),
);
