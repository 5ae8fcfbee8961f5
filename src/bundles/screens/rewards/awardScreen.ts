/*
 * Lays out a full-screen display of rewards: a dimmed background, turning rays, a band with a
 * scrolling grid, and a chest with a title ribbon on the band's top edge. The grid takes its
 * measures from `REWARD_GRID`, so the cells keep the spacing set there. Pieces made here carry a
 * `name` but no tap handler, so a renamed piece can no longer be found under its old name.
 */
import { celebration } from '#bundles/battle/hud/endScreen';
import { resultArt } from '#bundles/battle/hud/pieces';
import { once } from '#bundles/battle/wall/motion';
import { CELL } from '#bundles/kit/cellEffects';
import { WHOLE } from '#bundles/kit/places';
import { turningRays } from '#bundles/kit/turningRays';
import { type BareUi, part } from '#bundles/kit/Ui';
import type { Piece } from '#engine/layout';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { REWARD_GRID } from '#game/city/rewards/rewardList';

const { columns, cellWidth, margin, rowHeight, rowGap } = REWARD_GRID;

/** An open chest over a ribbon, which bursts with confetti. */
function crest(ui: BareUi): Piece {
  // The two scales run out of step, so the chest first stretches tall (0.9 by 1.24), then squashes
  // wide (1.16 by 0.9), and ends at exactly 1.
  const chest = ui.sprite('MorvBundle/Rewards/chest', {
    w: 380,
    h: 380,
    y: 215,
    with: [once(0.5, { scaleX: [0.4, 0.9, 1.16, 0.96, 1], scaleY: [0.4, 1.24, 0.9, 1.04, 1] })],
  });
  // With a height of 0 the crest adds nothing to the band's column and hangs on its top edge; the
  // band's top padding of 130 keeps the list clear of it.
  return ui.node(
    { name: 'crest', h: 0, edges: { top: -10 } },
    celebration(ui, { y: 220 }),
    chest,
    ui.node(
      { with: [once(0.3, { scaleX: [0.3, 0.85, 1.08, 1] })] },
      ui.sprite(resultArt('ribbonWon'), { sizeMode: 'frame', scale: 0.9 }),
      ui.label('hdjl', {
        name: 'Title',
        look: 'title',
        color: '#fff3b0',
        fontSize: 76,
        outlineWidth: 8,
        w: 680,
        h: 110,
        y: 28,
        wrap: false,
      }),
    ),
  );
}

function list(ui: BareUi): Piece {
  // A row is taller than its cell, and this is the strip left under each one. It is also the
  // bottom padding, so the last row keeps its strip, and the step from row to row is `rowHeight +
  // rowGap`.
  const belowCell = rowHeight - CELL.h;
  const gaps = { gapX: cellWidth - CELL.w, gapY: belowCell + rowGap, paddingBottom: belowCell };
  return ui.scroll({
    name: 'ScrollProp',
    w: columns * cellWidth + margin,
    h: rowHeight,
    flow: { direction: 'grid', columns, fromStart: false, ...gaps },
  });
}

/** Rewards on a band across the screen. `below` goes under the band. */
export function awardScreen(ui: BareUi, panelName: string, ...below: Piece[]): Piece {
  return ui.node(
    WHOLE,
    ui.sprite(
      'kit/dim',
      { name: 'MaskBg', edges: 'all' },
      ui.sprite('kit/dim', { edges: 'all', opacity: 200 }),
    ),
    ui.column(
      { name: panelName, w: 1080, y: -90, gapY: 44 },
      ui.node({ h: 0, edges: { top: -220 } }, turningRays(ui, 1400, { speed: 9 })),
      ui.column(
        {
          name: 'band',
          picture: 'MorvBundle/Rewards/band',
          paddingTop: 130,
          paddingBottom: 52,
          with: [part(TouchBlocker)],
        },
        list(ui),
        crest(ui),
      ),
      ...below,
    ),
    ui.tappable({ name: 'closeBtn', picture: 'kit/close', w: 92, h: 92, edges: { right: 40, top: 150 } }),
    ui.text('', {
      name: 'Caption',
      look: 'light',
      fontSize: 30,
      w: cellWidth - 10,
      h: 68,
      y: -114,
      lineHeight: 32,
      verticalAlign: 'top',
      active: false,
    }),
  );
}
