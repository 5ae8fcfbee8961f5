/*
 * Lays out one tappable player head. `headMarks` supplies two marks: `select` goes in before the
 * head sprites and `inUse` after them.
 */
import { panel } from '#bundles/kit/Layout';
import { HEAD, headMarks } from '#bundles/screens/items/headMarks';
import { PlayerHeadCmpt } from '#game/city/cells/PlayerHeadCmpt';

export default panel(PlayerHeadCmpt, (ui) => {
  const { select, inUse } = headMarks(ui);
  return ui.tappable(
    { name: 'playerHead', ...HEAD, tap: 'onTap' },
    select,
    ui.sprite('', { as: 'spr_head', w: 116, h: 116 }),
    ui.sprite('', { as: 'headK', ...HEAD }),
    inUse,
  );
});
