/*
 * Binds the shared rank tier row to its component and hands over the player head as a prefab, to
 * be created when needed.
 */
import { panel } from '#bundles/kit/Layout';
import playerHeadM from '#bundles/MorvBundle/acom/playerHeadM';
import { rankTierRow } from '#bundles/screens/races/pieces';
import { ActivityStriveRewardItemCmpt } from '#game/events/limit/ActivityStriveRewardItemCmpt';

export default panel(
  ActivityStriveRewardItemCmpt,
  (ui) => rankTierRow(ui),
  () => ({ playerHeadK: playerHeadM }),
);
