/*
 * Builds one cell of the treasure ring: a tile, a highlight and the item on top.
 */
import { panel } from '#bundles/kit/Layout';
import { square } from '#bundles/kit/places';
import item from '#bundles/MorvBundle/Base/item';
import { fairArt } from '#bundles/screens/fairs/page';
import { LabourDayRewardItemCmpt } from '#game/events/treasure/LabourDayRewardItemCmpt';

/**
 * The highlight starts at opacity 0 and isn't hidden, so raising its opacity is enough.
 */
export default panel(LabourDayRewardItemCmpt, (ui) =>
  ui.node(
    { ...square(186), picture: fairArt('treasure', 'tile') },
    ui.sprite(fairArt('treasure', 'light'), { node: 'fg', ...square(196), opacity: 0 }),
    ui.use(item, { as: 'item', y: 4, scale: 0.94 }),
  ),
);
