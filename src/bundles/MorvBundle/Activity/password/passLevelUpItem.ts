/*
 * Lays out a reward cell for pass levels, with a pass icon, a boost mark and a count. It takes the
 * standard cell size, so it can stand in a row beside ordinary items, as the pass purchase popup
 * needs.
 */
import { CELL } from '#bundles/kit/cellEffects';
import { panel } from '#bundles/kit/Layout';
import { legible } from '#bundles/kit/legible';
import { square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import { passArt } from '#bundles/screens/pass/pieces';
import { PassLevelUpItemCmpt } from '#game/recharge/pass/PassLevelUpItemCmpt';

export default panel(PassLevelUpItemCmpt, (ui) =>
  ui.node(
    { ...CELL, picture: 'kit/frame/7' },
    ui.sprite(passArt('icon_pass'), { ...square(118), y: 12 }),
    ui.sprite(passArt('icon_boost'), { ...square(62), x: 46, y: 40 }),
    ui.text('', { as: 'count', ...oneLine(152, 36), y: -52, with: [legible(36, 190)] }),
  ),
);
