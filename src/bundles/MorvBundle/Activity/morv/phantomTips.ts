import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { tipCard, tipSheet } from '#bundles/screens/items/pieces';
import { PhantomTipsCmpt } from '#game/modes/morv/screen/PhantomTipsCmpt';

/** The card stands beside the badges, and a tap anywhere closes it. */
export default panel(PhantomTipsCmpt, (ui) =>
  tipSheet(
    ui,
    tipCard(
      ui,
      { w: 640, x: -40, y: 590 },
      ui.rich('', { as: 'skillNameLabel', color: '#ffffff', fontSize: 42 }),
      ui.rich('', { as: 'activationLabel', color: '#8cff6a', fontSize: 34 }),
      ui.rich('', { as: 'skillLabel', color: '#ffffff', fontSize: 38 }),
    ),
    ui.tappable({ name: 'BtnClose', ...WHOLE, tap: 'doClose' }),
  ),
);
