import { bare } from '#bundles/kit/Layout';
import { WHOLE } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { part } from '#bundles/kit/Ui';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';

/** Covers the screen while the older socket reconnects. */
export default bare((ui) =>
  ui.node(
    WHOLE,
    ui.node({ name: 'mask', picture: 'kit/dim', ...WHOLE, with: [part(TouchBlocker)] }),
    ui.node(
      { name: 'bg', picture: 'kit/pill', w: 860, h: 84 },
      ui.text('', { name: 'lab', ...oneLine(800, 34) }),
    ),
  ),
);
