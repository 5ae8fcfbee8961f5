import { panel } from '#bundles/kit/Layout';
import { part } from '#bundles/kit/Ui';
import { TouchBlocker } from '#engine/widgets/TouchBlocker';
import { WallGMCmpt } from '#game/gm/WallGMCmpt';

/** The source keys of the wall skills' triggers. */
const TRIGGERS = [
  ['ws1001', 'gm_strikeBack'],
  ['ws1003', 'gm_throwBack'],
  ['ws1006', 'gm_dodge'],
  ['wss1001', 'gm_lasers'],
  ['wss1006', 'gm_whirlwinds'],
] as const;

/** Lies over the wall. */
export default panel(WallGMCmpt, (ui) =>
  ui.row(
    {
      picture: 'kit/panel/dark',
      w: 1060,
      h: 110,
      edges: { bottom: 236 },
      with: [part(TouchBlocker)],
      gapX: 8,
      grows: false,
      fromStart: false,
    },
    ...TRIGGERS.map(([data, text]) => ui.toggle(text, { w: 196, h: 76, size: 28, tap: 'onTap', data })),
  ),
);
