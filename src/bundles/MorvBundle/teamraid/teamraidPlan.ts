/*
 * Lays out the raid plans popup: a list that takes planItem as its row prefab, with a note below
 * it.
 */
import { panel } from '#bundles/kit/Layout';
import { popup } from '#bundles/kit/popup';
import planItem from '#bundles/MorvBundle/teamraid/teamraidPlanItem';
import { TeamraidPlanCmpt } from '#game/modes/raid/lobby/TeamraidPlanCmpt';

/**
 * The list is exactly three planItem rows high: 3 * 220 plus two gaps of 16 is 692.
 */
export default panel(
  TeamraidPlanCmpt,
  (ui) =>
    popup(ui, {
      title: 'raid_plans',
      close: 'doClose',
      body: [
        ui.column({ node: 'list', w: 880, h: 692, gapY: 16 }),
        ui.label('raid_plansNote', { look: 'faint', fontSize: 32 }),
      ],
    }),
  () => ({ itemPrefab: planItem }),
);
