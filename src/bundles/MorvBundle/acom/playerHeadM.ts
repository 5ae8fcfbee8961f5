/*
 * Lays out a tappable head that can also appear locked or timed. The greyed placeholder and the
 * lock start inactive, and `headTime` sits 92 units below the middle, since y grows upwards in
 * these layouts.
 */
import { panel } from '#bundles/kit/Layout';
import { HEAD, headMarks } from '#bundles/screens/items/headMarks';
import { PlayerHeadMCmpt } from '#game/city/cells/PlayerHeadMCmpt';

export default panel(PlayerHeadMCmpt, (ui) => {
  const { select, inUse } = headMarks(ui);
  return ui.tappable(
    { name: 'playerHeadM', ...HEAD, tap: 'onTap' },
    select,
    ui.sprite(
      'kit/frame/5',
      { name: 'bg', w: 124, h: 124, active: false },
      ui.sprite('PropIcon/headIcon/head_1000', { w: 104, h: 104, grayscale: true }),
    ),
    ui.sprite('', { as: 'spr_head', ...HEAD }),
    ui.sprite('kit/icon/lock', { node: 'lock', w: 64, h: 64, active: false }),
    ui.text('', { as: 'headTime', fontSize: 28, w: 190, y: -92 }),
    inUse,
  );
});
