/*
 * Celebrates a new skill on a dimmed screen that can be tapped, with rays, a ribbon and the
 * skill's icon and name. 'flyAddr' is an empty node that only marks a position: 216 right of the
 * middle is one tab's width in the main screen's bar, so it must change with that width.
 */
import { celebration } from '#bundles/battle/hud/endScreen';
import { resultArt } from '#bundles/battle/hud/pieces';
import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { turningRays } from '#bundles/kit/turningRays';

/**
 * Shared by the heading and the skill's name, which both stay on one line.
 */
const TITLE = { look: 'title', outlineWidth: 8, wrap: false } as const;

/** A new skill. Its icon flies to "flyAddr", on the castle's tab. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.tappable(
      { name: 'MaskBg', picture: 'kit/dim', edges: 'all' },
      ui.sprite('kit/dim', { edges: 'all', opacity: 150 }),
    ),
    ui.node(
      { name: 'node', y: 80 },
      turningRays(ui, 1200, { speed: 12 }),
      celebration(ui, {}),
      ui.sprite(resultArt('ribbonWon'), { y: 330, sizeMode: 'frame', scale: 0.9 }),
      ui.label('unlock_new_skill', { ...TITLE, color: '#fff3b0', y: 358, w: 680, h: 110, fontSize: 76 }),
      ui.sprite('kit/select', { w: 330, h: 330 }),
      ui.sprite('', { name: 'unlockIcon', w: 300, h: 300 }),
      ui.text('', { name: 'unlockName', ...TITLE, y: -260, w: 900, h: 110, fontSize: 76 }),
      ui.label('unlock_skill_hint', { look: 'gold', y: -360, w: 900, h: 64, fontSize: 44, wrap: false }),
    ),
    ui.node({ name: 'flyAddr', w: 0, h: 0, edges: { centerX: 216, bottom: 140 } }),
  ),
);
