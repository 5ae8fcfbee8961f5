/*
 * Lays out one reward row: a chest with its level, a points count and the items to be won, built
 * from the shared item prefab.
 */
import { panel } from '#bundles/kit/Layout';
import { FROM_LEFT, HIDDEN, square } from '#bundles/kit/places';
import { oneLine } from '#bundles/kit/texts';
import item from '#bundles/MorvBundle/Base/item';
import { raidArt } from '#bundles/screens/raid/pictures';
import { TeamraidTaskRewardItemCmpt } from '#game/modes/raid/tasks/TeamraidTaskRewardItemCmpt';

/**
 * itemList is anchored at its right edge, so more items extend it to the left, towards the count,
 * which ends at -168 + 150 = -18. The claimed stamp starts hidden.
 */
export default panel(
  TeamraidTaskRewardItemCmpt,
  (ui) =>
    ui.node(
      { picture: 'kit/panel/row', w: 880, h: 180 },
      ui.sprite(raidArt('chest'), { ...square(140), x: -350, y: 6 }),
      ui.text('', { as: 'level', ...oneLine(80, 44), look: 'title', x: -306, y: -44 }),
      ui.sprite('kit/stamp/done', { node: 'claimed', ...square(84), x: -384, y: 40, ...HIDDEN }),
      ui.sprite(raidArt('points'), { ...square(64), x: -210 }),
      ui.text('', { as: 'count', fontSize: 44, w: 150, h: 60, x: -168, anchor: FROM_LEFT, wrap: false }),
      ui.row({ node: 'itemList', x: 416, y: 2, anchor: [1, 0.5], gapX: 14, scale: 0.82 }),
    ),
  () => ({ itemPrefab: item }),
);
