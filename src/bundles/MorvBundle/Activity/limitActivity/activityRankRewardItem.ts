/*
 * Lays out one row of a race's rank rewards by adding a mark for the player's own tier to the
 * shared tier row; the mark starts hidden and is four units narrower than the row.
 */
import { panel } from '#bundles/kit/Layout';
import { HIDDEN } from '#bundles/kit/places';
import { fromLeft } from '#bundles/kit/texts';
import { ROW_WIDTH, raceArt, rankTierRow } from '#bundles/screens/races/pieces';
import { activityRankRewardItemCmpt } from '#game/events/races/activityRankRewardItemCmpt';

export default panel(activityRankRewardItemCmpt, (ui) =>
  rankTierRow(
    ui,
    ui.node(
      { node: 'ownMark', w: ROW_WIDTH - 4, h: 152, picture: raceArt('ownTier'), ...HIDDEN },
      ui.label('race_yours', { ...fromLeft(-290, 320, 30), y: -42, look: 'bad' }),
    ),
  ),
);
