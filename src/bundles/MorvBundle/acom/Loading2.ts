import { panel } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { Loading2Cmpt } from '#game/city/Loading2Cmpt';

/** Overlay for a slow or lost connection. It doesn't block input. */
export default panel(Loading2Cmpt, (ui) =>
  ui.node(
    WHOLE,
    ui.tappable(
      { name: 'bg', picture: 'kit/pill', w: 860, h: 84, edges: { top: 320, centerX: 0 }, tap: 'onTap' },
      ui.text('', { as: 'label', ...oneLine(800, 34) }),
    ),
  ),
);
