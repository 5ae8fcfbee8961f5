/*
 * Builds an award screen from the shared awardScreen, adding a note and a confirm button below it.
 */
import { bare } from '#bundles/kit/Layout';
import { awardScreen } from '#bundles/screens/rewards/awardScreen';

export default bare((ui) =>
  awardScreen(
    ui,
    'bg',
    ui.label('item_allBoxesClaimed', { name: 'Note', look: 'gold', fontSize: 40 }),
    ui.button('sure', { name: 'confirmBtn', w: 420, h: 128 }),
  ),
);
