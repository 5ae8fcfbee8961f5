/*
 * Shows live damage statistics on a glass panel pinned near the top left, with a title, two column
 * captions, the running rows and a close button that hangs over the corner. `MaskBg` still covers
 * the whole screen but has no picture.
 */
import { hudArt } from '#bundles/battle/hud/pieces';
import { liveRows } from '#bundles/battle/hud/statistics';
import { bare } from '#bundles/kit/Layout';
import { square, WHOLE } from '#bundles/kit/places';

/**
 * Anchored at the right edge, so `x` is where a caption ends: the first spans 24 to 150 and the
 * second 160 to 304, inside a header that reaches 310.
 */
const CAPTION = { look: 'light', outlineWidth: 0, color: '#cfc8ee', fontSize: 28, anchor: [1, 0.5] } as const;

/** The battle runs on, so nothing is dimmed and the table stays in a corner. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.node({ name: 'MaskBg', ...WHOLE }),
    ui.column(
      {
        name: 'bg',
        w: 668,
        anchor: [0.5, 1],
        edges: { top: 290, left: 24 },
        picture: hudArt('glass'),
        paddingTop: 18,
        paddingBottom: 22,
        gapY: 6,
      },
      ui.node(
        { w: 620, h: 50 },
        ui.label('hud_liveStatistics', { look: 'gold', fontSize: 36, w: 300, x: -306, anchor: [0, 0.5] }),
        ui.label('hud_totalDamage', { ...CAPTION, w: 126, x: 150 }),
        ui.label('hud_perSecond', { ...CAPTION, w: 144, x: 304 }),
      ),
      liveRows(ui),
      ui.sprite('kit/close', { name: 'BtnClose', ...square(68), edges: { right: -40, top: -34 } }),
    ),
  ),
);
