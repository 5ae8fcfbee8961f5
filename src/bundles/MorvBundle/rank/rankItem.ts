/*
 * Lays out one line of a ranking: medal, player head, name and score. RankItemCmpt fills the texts
 * and takes its medal pictures from medalFrames.
 */
import { panel } from '#bundles/kit/Layout';
import { fromLeft } from '#bundles/kit/texts';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { medalFrames, medalRow } from '#bundles/screens/social/medalRow';
import { RankItemCmpt } from '#game/social/ranks/RankItemCmpt';

/**
 * Shared by the score and its unit, so both end at the same right edge; a long number shrinks
 * instead of wrapping.
 */
const right = { w: 230, align: 'right', overflow: 'shrink', wrap: false } as const;

/**
 * The name spans x -150 to 180 and the score column 191 to 421, so widening either makes them
 * collide.
 */
export default panel(
  RankItemCmpt,
  (ui) =>
    medalRow(
      ui,
      900,
      ui.tappable({ name: 'card', tap: 'onTap', w: 900, h: 140 }),
      ui.use(playerHead, { node: 'playerHead', x: -226, y: 2, scale: 0.86 }),
      ui.text('', { name: 'name', as: 'playerName', ...fromLeft(-150, 330, 40) }),
      ui.column(
        { x: 306, w: 230 },
        ui.text('', { name: 'score', as: 'lv', ...right, look: 'gold', h: 62, fontSize: 50 }),
        ui.text('', { name: 'unit', as: 'typeTitle', ...right, h: 38, fontSize: 30 }),
      ),
    ),
  medalFrames,
);
