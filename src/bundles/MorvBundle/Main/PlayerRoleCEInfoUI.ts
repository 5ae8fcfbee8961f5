import { bare } from '#bundles/kit/Layout';
import { wholeScreen } from '#bundles/screens/equip/pieces';

const padding = { paddingLeft: 36, paddingRight: 36, paddingTop: 36, paddingBottom: 36 };

export default bare((ui) =>
  ui.node(
    wholeScreen,
    ui.tappable({ name: 'MaskBg', ...wholeScreen }),
    ui.column(
      { name: 'bg', picture: 'ui/Dress/plaque', w: 820, gapY: 16, ...padding },
      ui.text('', { name: 'current', look: 'gold', fontSize: 42 }),
      ui.text('', { name: 'peak', look: 'light', fontSize: 34 }),
    ),
  ),
);
