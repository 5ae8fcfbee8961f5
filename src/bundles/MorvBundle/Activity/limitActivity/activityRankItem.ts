/*
 * Builds a ranking row for a player, with portrait, name, level, level name and score on the
 * shared medal row.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';
import playerHead from '#bundles/MorvBundle/acom/playerHead';
import { ROW_WIDTH, SCORE } from '#bundles/screens/races/pieces';
import { medalFrames, medalRow } from '#bundles/screens/social/medalRow';
import { activityRankItemCmpt } from '#game/events/races/activityRankItemCmpt';

/**
 * The card covers the full row width and comes first, so the portrait and texts are drawn over it.
 * The name and both level texts share y 26 and -26, which keeps two lines beside the portrait.
 */
export default panel(
  activityRankItemCmpt,
  (ui) =>
    medalRow(
      ui,
      ROW_WIDTH,
      ui.tappable({ name: 'card', tap: 'onTap', w: ROW_WIDTH, h: 140 }),
      ui.use(playerHead, { node: 'playerHead', x: -222, y: 2, scale: 0.86 }),
      ui.sprite('kit/pill', { x: 12, y: 26, w: 340, h: 50 }),
      ui.rich('', { as: 'playerName', x: -142, y: 26, anchor: FROM_LEFT, fontSize: 36 }),
      ui.text('', { as: 'playerLv', ...fromLeft(-148, 100, 28), y: -26 }),
      ui.text('', { as: 'playerLvName', ...fromLeft(-44, 240, 28), y: -26 }),
      ui.text('', { as: 'lv', ...SCORE }),
    ),
  medalFrames,
);
